import type { Coordinates } from '@/platform/map';

/** The position alone, as numbers: services also send it as texts. */
export function positionOf(place: {
  latitude: number | string | null;
  longitude: number | string | null;
}): Coordinates {
  return { latitude: Number(place.latitude), longitude: Number(place.longitude) };
}
