import { AppState } from 'react-native';
import { catchUp } from './timers';

export { setBackgroundInterval, setBackgroundTimeout } from './timers';

const TASK = 'rider-on-duty';

let settled = Promise.resolve();

/**
 * Keeps the riders' app and its timers running out of sight, which phones allow an app that follows their position;
 * they show that it does. They refuse it without the location permission and out of sight, and a phone whose location
 * is off shows nothing: so it is called again whenever one of these may have changed.
 */
export function keepRunning(on: boolean): Promise<void> {
  // One after another: the last call holds.
  settled = settled.then(() => settle(on));
  return settled;
}

async function settle(on: boolean) {
  // What runs already could not be started again from here.
  if (on && AppState.currentState === 'background') return;
  try {
    const [tasks, location] = await Promise.all([import('expo-task-manager'), import('expo-location')]);
    if (!tasks.isTaskDefined(TASK)) tasks.defineTask(TASK, async () => catchUp());
    if (on && (await location.hasServicesEnabledAsync())) {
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
