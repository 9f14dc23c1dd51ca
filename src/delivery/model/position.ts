import type { Coordinates } from '@/platform/map';

/** Only the coordinates, as numbers, because some services send strings. A missing coordinate becomes 0. */
export function positionOf(place: {
  latitude: number | string | null;
  longitude: number | string | null;
}): Coordinates {
  return { latitude: Number(place.latitude), longitude: Number(place.longitude) };
}
