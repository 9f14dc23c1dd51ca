import type { Coordinates } from '@/platform/map';

/** The distance as if the earth were flat, which is accurate enough within a city. */
export function kilometersBetween(from: Coordinates, to: Coordinates): number {
  const east = (from.longitude - to.longitude) * Math.cos((to.latitude * Math.PI) / 180);
  return Math.hypot(from.latitude - to.latitude, east) * 111;
}

/**
 * Whether a moved pin is still at the same place, so that the landmark can be kept. The limit is 200 meters, because
 * found addresses are often that far off.
 */
export const isNearby = (pin: Coordinates, previous: Coordinates) => kilometersBetween(pin, previous) < 0.2;
