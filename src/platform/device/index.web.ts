import { deviceState } from '../browserDevice';
import { storedId } from '../storage/storedId';

export const platformLetter: 'I' | 'A' = 'A';

export const deviceName: string = 'Browser';

export async function getDeviceId(): Promise<string> {
  return storedId('deviceId');
}

export async function hasScreenLock(): Promise<boolean> {
  return deviceState().screenLock;
}
