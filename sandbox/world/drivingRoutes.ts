import { distanceInKm, type Point } from './places.ts';
import { cornersBetween } from './streets.ts';

/** A made-up route by car, with the data that a maps service returns. */
export interface DrivingRoute {
  points: Point[];
  /** To one decimal. */
  kilometers: number;
  minutes: number;
  bounds: { northeast: Point; southwest: Point };
}

/** In kilometers per hour. */
const CITY_SPEED = 22;

/** Creates a route along streets of the browser's map. It is always the same for the same two points. */
export function drivingRouteBetween(from: Point, to: Point): DrivingRoute {
  const points = [from, ...cornersBetween(from, to), to];
  const kilometers = Math.max(0.1, Math.round(lengthOf(points) * 10) / 10);
  const latitudes = points.map(({ latitude }) => latitude);
  const longitudes = points.map(({ longitude }) => longitude);
  return {
    points,
    kilometers,
    minutes: 2 + Math.round((kilometers / CITY_SPEED) * 60),
    bounds: {
      northeast: { latitude: Math.max(...latitudes), longitude: Math.max(...longitudes) },
      southwest: { latitude: Math.min(...latitudes), longitude: Math.min(...longitudes) },
    },
  };
}

/** The point on the route at this share of its length, from 0 to 1. */
export function pointAlong({ points }: DrivingRoute, share: number): Point {
  let remainingDistance = lengthOf(points) * Math.max(0, share);
  for (const [index, end] of points.slice(1).entries()) {
    const start = points[index]!;
    const distance = distanceInKm(start, end);
    if (remainingDistance < distance) {
      const interpolate = (axis: keyof Point) =>
        start[axis] + ((end[axis] - start[axis]) * remainingDistance) / distance;
      return { latitude: interpolate('latitude'), longitude: interpolate('longitude') };
    }
    remainingDistance -= distance;
  }
  return points.at(-1)!;
}

/** Encodes the points in the polyline format of maps services. */
export function encodePolyline(points: Point[]): string {
  const coordinates = points
    .flatMap(({ latitude, longitude }) => [latitude, longitude])
    .map((coordinate) => Math.round(coordinate * 1e5));
  // Each latitude and longitude is encoded as the difference from that of the previous point.
  return coordinates.map((coordinate, index) => encodeNumber(coordinate - (coordinates[index - 2] ?? 0))).join('');
}

/** The route in the format of a maps service: one leg with two steps. */
export function legsOf({ points }: DrivingRoute) {
  const steps = [points.slice(0, 4), points.slice(3)].map((part) => ({ polyline: { points: encodePolyline(part) } }));
  return [{ steps }];
}

function encodeNumber(value: number): string {
  let text = '';
  let bits = value < 0 ? ~(value << 1) : value << 1;
  for (; bits >= 32; bits >>= 5) text += String.fromCharCode((32 | (bits & 31)) + 63);
  return text + String.fromCharCode(bits + 63);
}

/** In kilometers. */
function lengthOf(points: Point[]): number {
  return points.slice(1).reduce((sum, point, index) => sum + distanceInKm(points[index]!, point), 0);
}
