import { type MapPoint, toMapPoint } from '@/platform/map/geometry.ts';
import { type Axis, blocksByLevel, streetName } from '@/platform/map/streetGrid.ts';
import type { Point } from './places.ts';

// The browser's map draws an invented city. Addresses and routes use its streets, so that they match the map.

/** The finest grid whose streets the map draws and names completely when the user zooms in. */
const FINEST_LEVEL = 18;

/** A route is about this many blocks long. The map then draws its streets even when it shows the whole route. */
const BLOCKS_ACROSS = 5;

export function streetAt(point: Point): string {
  const streets = toMapPoint(point).map((position, axis) => nearestStreet(axis as Axis, FINEST_LEVEL, position));
  const [nearest] = streets.sort((a, b) => a.distance - b.distance);
  return nearest!.name;
}

/**
 * The corners of a route: a side street leads to an avenue, a cross street to the next avenue, and another side street
 * to the destination. Neighbors go straight there.
 */
export function cornersBetween(from: Point, to: Point): Point[] {
  const [fromX, fromY] = toMapPoint(from);
  const [toX, toY] = toMapPoint(to);
  const length = Math.max(Math.abs(toX - fromX), Math.abs(toY - fromY));
  if (length < 2 ** -FINEST_LEVEL / 2) return [];
  const level = Math.min(FINEST_LEVEL - 1, Math.floor(Math.log2(BLOCKS_ACROSS / length)));
  const [firstAvenue, lastAvenue] = [0.3, 0.8].map(
    (share) => nearestStreet(0, level, fromX + (toX - fromX) * share).position,
  ) as MapPoint;
  const crossStreet = nearestStreet(1, level, (fromY + toY) / 2).position;
  const firstStreet = nearestStreet(1, level + 1, fromY).position;
  const lastStreet = nearestStreet(1, level + 1, toY).position;
  const corners: MapPoint[] = [
    [fromX, firstStreet],
    [firstAvenue, firstStreet],
    [firstAvenue, crossStreet],
    [lastAvenue, crossStreet],
    [lastAvenue, lastStreet],
    [toX, lastStreet],
  ];
  return corners.map(fromMapPoint);
}

function nearestStreet(axis: Axis, level: number, position: number) {
  const block = blocksByLevel(axis, level, position, position)[level]![0]!;
  const isPastMiddle = position - block.start > block.end - position;
  const streetPosition = isPastMiddle ? block.end : block.start;
  return {
    position: streetPosition,
    distance: Math.abs(position - streetPosition),
    name: streetName(axis, level, { ...block, index: block.index + (isPastMiddle ? 1 : 0) }),
  };
}

/** The inverse of `toMapPoint`. */
function fromMapPoint([x, y]: MapPoint): Point {
  return { latitude: (Math.asin(Math.tanh((0.5 - y) * 2 * Math.PI)) * 180) / Math.PI, longitude: (x - 0.5) * 360 };
}
