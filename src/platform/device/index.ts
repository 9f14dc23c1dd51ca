import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** How most back ends name the platform. The service for the wallet's PINs expects "IOS" or "Android". */
export const platformLetter: 'I' | 'A' = Platform.OS === 'ios' ? 'I' : 'A';

/** Such as "samsung Galaxy A54". */
export const deviceName: string = [Device.brand, Device.modelName].filter(Boolean).join(' ');

/** Stays the same for this app on this phone. */
export async function getDeviceId(): Promise<string> {
  return Platform.OS === 'ios' ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId();
}

/** Whether the phone is protected by a code, pattern, fingerprint or face. */
export async function hasScreenLock(): Promise<boolean> {
  const { getEnrolledLevelAsync, SecurityLevel } = await import('expo-local-authentication');
  return (await getEnrolledLevelAsync()) !== SecurityLevel.NONE;
}
