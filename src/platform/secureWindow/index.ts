import { Platform } from 'react-native';

/** Keeps the app out of screenshots, recordings and the task switcher's preview. Android only. */
export async function setSecureWindow(enabled: boolean): Promise<void> {
  if (Platform.OS !== 'android') return;
  const { allowScreenCaptureAsync, preventScreenCaptureAsync } = await import('expo-screen-capture');
  await (enabled ? preventScreenCaptureAsync() : allowScreenCaptureAsync());
}
