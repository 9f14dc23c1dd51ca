import { catchUp } from './timers';

export { setBackgroundInterval, setBackgroundTimeout } from './timers';

const TASK = 'rider-on-duty';

/**
 * Keeps the riders' app and its timers running out of sight, which phones allow an app that follows their position;
 * they show that it does. Needs the location permission: without it the timers only catch up on return.
 */
export async function keepRunning(on: boolean): Promise<void> {
  try {
    const [tasks, location] = await Promise.all([import('expo-task-manager'), import('expo-location')]);
    if (!tasks.isTaskDefined(TASK)) tasks.defineTask(TASK, async () => catchUp());
    if (on) {
      await location.startLocationUpdatesAsync(TASK, {
        accuracy: location.Accuracy.High,
        timeInterval: 5000,
        // Also while the rider stands still, which both phones would pass over by themselves.
        distanceInterval: 0,
        pausesUpdatesAutomatically: false,
        showsBackgroundLocationIndicator: true,
        foregroundService: {
          notificationTitle: 'You are online',
          notificationBody: 'Zarvik shares your location until you go offline.',
          killServiceOnDestroy: true,
        },
      });
    } else if (await location.hasStartedLocationUpdatesAsync(TASK)) {
      await location.stopLocationUpdatesAsync(TASK);
    }
  } catch (fault) {
    console.warn('[Background]', fault);
  }
}
