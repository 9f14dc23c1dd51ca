import { Platform } from 'react-native';
import { LogLevel, type NotificationClickEvent, OneSignal } from 'react-native-onesignal';
import { getItem, setItem } from '../storage';
import { deliverPush } from './openedPush';

export { onPushOpened } from './openedPush';
export type { PushData } from './types';

const REFUSAL_COUNT_KEY = 'PUSH_REFUSALS';

const APP_ID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

let isStarted = false;
const pendingTags = new Map<string, string>();

/** Registers this phone with the push service. Without a valid id, the app gets no push notifications. */
export function startPush(appId: string | null | undefined): void {
  if (isStarted || !appId || !APP_ID.test(appId)) return;
  try {
    OneSignal.Debug.setLogLevel(LogLevel.None);
    OneSignal.initialize(appId);
    isStarted = true;
    OneSignal.Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) => {
      deliverPush({ ...notification.additionalData });
    });
    for (const [key, value] of pendingTags) OneSignal.User.addTag(key, value);
    pendingTags.clear();
    // Since Android 13, the user has to allow notifications.
    if (Platform.OS === 'android' && Platform.Version >= 33) {
      requestPermissionOnAndroid().catch(() => {}); // The next start asks again.
    }
  } catch (error) {
    console.warn('[Notification] Init failed', error);
  }
}

/**
 * Requests the permission, but not after two refusals: Android then doesn't show the dialog any more, and the push
 * service would open a window for it, which delays each start. The push service notices by itself when the user allows
 * notifications in the settings.
 */
async function requestPermissionOnAndroid() {
  const refusals = Number(await getItem(REFUSAL_COUNT_KEY));
  if (refusals >= 2 || (await OneSignal.Notifications.requestPermission(false))) return;
  await setItem(REFUSAL_COUNT_KEY, String(refusals + 1));
}

/** For iOS, before `startPush`. On Android, `startPush` requests the permission itself. */
export async function requestPushPermission(): Promise<boolean> {
  try {
    return await OneSignal.Notifications.requestPermission(false);
  } catch {
    return false;
  }
}

/** Sets a tag. If the push service hasn't started yet, the tag is stored, and sent when it starts. */
export function setPushTag(key: string, value: string): void {
  if (isStarted) OneSignal.User.addTag(key, value);
  else pendingTags.set(key, value);
}

export function removePushTag(key: string): void {
  pendingTags.delete(key);
  if (isStarted) OneSignal.User.removeTag(key);
}
