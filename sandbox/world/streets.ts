import { type MapPoint, toMapPoint } from '@/platform/map/geometry.ts';
import { type Axis, blocksByLevel, streetName } from '@/platform/map/streetGrid.ts';
import type { Point } from './places.ts';

// The browser's map draws an invented city. Addresses and routes use its streets, so that they match the map.

/** Addresses and the shortest routes use the streets of this grid. The map shows their names when the user zooms in. */
const ADDRESS_LEVEL = 18;

/** A route crosses at most about this many blocks. A small map of a whole route may leave out some of its streets. */
const MAX_BLOCKS_ACROSS = 5;

export function streetAt(point: Point): string {
  const streets = toMapPoint(point).map((position, axis) => nearestStreet(axis as Axis, ADDRESS_LEVEL, position));
  const [nearest] = streets.sort((a, b) => a.distance - b.distance);
  return nearest!.name;
}

/**
 * The corners of a route. It follows three streets that run from west to east, and between them two that run from north
 * to south. Between neighbors, it has no corners.
 */
export function cornersBetween(from: Point, to: Point): Point[] {
  const [fromX, fromY] = toMapPoint(from);
  const [toX, toY] = toMapPoint(to);
  const length = Math.max(Math.abs(toX - fromX), Math.abs(toY - fromY));
  if (length < 2 ** -ADDRESS_LEVEL / 2) return [];
  const level = Math.min(ADDRESS_LEVEL, Math.floor(Math.log2(MAX_BLOCKS_ACROSS / length)));
  const streetX = (share: number) => nearestStreet(0, level, fromX + (toX - fromX) * share).position;
  const [firstX, lastX] = [streetX(0.3), streetX(0.8)];
  const middleY = nearestStreet(1, level, (fromY + toY) / 2).position;
  // The first and the last street are from a finer grid, so that they are close to the ends of the route.
  const firstY = nearestStreet(1, level + 1, fromY).position;
  const lastY = nearestStreet(1, level + 1, toY).position;
  const corners: MapPoint[] = [
    [fromX, firstY],
    [firstX, firstY],
    [firstX, middleY],
    [lastX, middleY],
    [lastX, lastY],
    [toX, lastY],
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
