import type { PlaceDetails } from '@/common/places/placeServices';
import { getItem, setItem } from '@/platform/storage';

export interface RecentPlace {
  place: Pick<PlaceDetails, 'location' | 'addressBreakdown'> & { formattedAddress: string };
}

const KEY = 'recentFoodSearchList';

/** The first three are kept in their order; a further one comes in front and pushes the last one out. */
export function withRecent(places: RecentPlace[], added: RecentPlace): RecentPlace[] {
  if (places.some(({ place }) => place.formattedAddress === added.place.formattedAddress)) return places;
  return places.length >= 3 ? [added, ...places.slice(0, 2)] : [...places, added];
}

export async function readRecentPlaces(): Promise<RecentPlace[]> {
  try {
    const places: RecentPlace[] = JSON.parse((await getItem(KEY)) ?? '[]');
    return places.filter(({ place }) => place?.location);
  } catch (fault) {
    console.log('[Food] Recent places:', fault);
    return [];
  }
}

export async function recordRecentPlace(added: RecentPlace) {
  await setItem(KEY, JSON.stringify(withRecent(await readRecentPlaces(), added)));
}
