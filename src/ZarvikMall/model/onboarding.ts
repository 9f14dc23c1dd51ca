import type { Key } from '@/graphql/mall/tada';
import { getItem, setItem } from '@/platform/storage';
import { manilaNow } from '@/utils/manilaTime';
import { DisplayDate } from './format';

/** Kept after a sign-out, so that a customer sees the introduction only once on this phone. */
const KEY = 'ZarvikMallUserOnboard';

/** The id of the customer who last saw the introduction on this phone. */
export async function onboardedCustomer(): Promise<Key | undefined> {
  try {
    return JSON.parse((await getItem(KEY)) ?? 'null')?.userId;
  } catch {
    return undefined;
  }
}

export function saveOnboarding(userId: Key): Promise<void> {
  return setItem(KEY, JSON.stringify({ date: DisplayDate(manilaNow()), userId, firstTimeAccess: 1 }));
}
