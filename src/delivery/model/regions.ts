import type { Coordinates, Region } from '@/platform/map';

export const WHOLE_COUNTRY: Region = {
  latitude: 11.22309004847093,
  longitude: 121.97818368673325,
  latitudeDelta: 19.887065883877668,
  longitudeDelta: 10.145791545510278,
};

/** The position alone, as numbers: services also send it as texts. */
export function positionOf(place: {
  latitude: number | string | null;
  longitude: number | string | null;
}): Coordinates {
  return { latitude: Number(place.latitude), longitude: Number(place.longitude) };
}
