import { randomUUID } from '../uuid';
import { getItem, setItem } from '.';
import type { StorageKey } from './keys';

/** The random id that is stored under this key. The first call creates it. */
export async function storedId(key: StorageKey): Promise<string> {
  const savedId = await getItem(key);
  if (savedId) return savedId;
  const id = randomUUID();
  await setItem(key, id);
  return id;
}
