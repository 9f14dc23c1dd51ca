import { setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';

const MOST = 3;

/**
 * The places that were last found in one service. The list belongs to the phone, not to whoever is signed in.
 * `addressOf` tells two places apart; a stored one for which it finds nothing is left out.
 */
export function recentPlaces<Place>(key: string, addressOf: (place: Place) => string | undefined) {
  const read = () => storedList<Place>(key, (place) => place && addressOf(place as Place));

  /** The first three stand oldest first; from then on a new one goes first and the last falls off. */
  async function keep(found: Place): Promise<Place[]> {
    const before = await read();
    if (before.some((place) => addressOf(place) === addressOf(found))) return before;
    const places = before.length < MOST ? [...before, found] : [found, ...before.slice(0, MOST - 1)];
    await setItem(key, JSON.stringify(places));
    return places;
  }

  return { read, keep };
}
