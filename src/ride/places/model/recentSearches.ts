import { getItem, setItem } from '@/platform/storage';
import type { RidePlace } from '@/store/zarvikGo';

const KEY = 'recentSearchList';
const MOST = 3;

/** Nothing when the phone holds no readable list. */
export async function readRecentSearches(): Promise<RidePlace[] | undefined> {
  try {
    const stored: unknown = JSON.parse((await getItem(KEY)) ?? 'null');
    return Array.isArray(stored) ? stored : undefined;
  } catch (fault) {
    console.log('[Ride] Recent searches:', fault);
  }
}

/** The first three stand oldest first; from then on a new one goes first and the last falls off. */
export function withSearch<Place extends { place: { formattedAddress: string } }>(
  list: Place[],
  found: Place,
): Place[] {
  if (list.some(({ place }) => place.formattedAddress === found.place.formattedAddress)) return list;
  return list.length < MOST ? [...list, found] : [found, ...list.slice(0, MOST - 1)];
}

export async function keepRecentSearch(found: RidePlace): Promise<RidePlace[]> {
  const list = withSearch((await readRecentSearches()) ?? [], found);
  await setItem(KEY, JSON.stringify(list));
  return list;
}
