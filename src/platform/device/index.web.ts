import { deviceState } from '../browserDevice';
import { getItem, setItem } from '../storage';
import { randomUUID } from '../uuid';

export const platformLetter: 'I' | 'A' = 'A';

export const deviceName: string = 'Browser';

export async function getDeviceId(): Promise<string> {
  const savedId = await getItem('deviceId');
  if (savedId) return savedId;
  const id = randomUUID();
  await setItem('deviceId', id);
  return id;
}

export async function hasScreenLock(): Promise<boolean> {
  return deviceState().screenLock;
}
