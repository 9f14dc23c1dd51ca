import type { Coordinates } from '@/platform/map';
import { getItem, setItem } from '@/platform/storage';

export interface RecentPlace {
  location: Coordinates;
  addressBreakdownHash: string;
  formattedAddress: string;
  placeId: string;
}

/** The list belongs to the phone, not to whoever is signed in. */
const KEY = 'recentSearchDeliveryList';

export async function readRecentSearches(): Promise<RecentPlace[]> {
  try {
    const stored: RecentPlace[] = JSON.parse((await getItem(KEY)) ?? '[]');
    return stored.filter(({ location, formattedAddress }) => location && formattedAddress);
  } catch (fault) {
    console.log('[Delivery] Recent searches:', fault);
    return [];
  }
}

export async function rememberSearch(place: RecentPlace): Promise<void> {
  const stored = await readRecentSearches();
  if (stored.some(({ formattedAddress }) => formattedAddress === place.formattedAddress)) return;
  await setItem(KEY, JSON.stringify(stored.length < 3 ? [...stored, place] : [place, ...stored.slice(0, 2)]));
}
