import { deviceState } from '../browserDevice';
import { getItem, setItem } from '../storage';
import { randomUUID } from '../uuid';

export const platformLetter: 'I' | 'A' = 'A';

export const deviceName: string = 'Browser';

export async function getDeviceId(): Promise<string> {
  const known = await getItem('deviceId');
  if (known) return known;
  const id = randomUUID();
  await setItem('deviceId', id);
  return id;
}

export async function hasScreenLock(): Promise<boolean> {
  return deviceState().screenLock;
}
