/**
 * A quiet city plan, drawn here for when no street map can be had. Streets stand at fixed places, so they stay
 * where they are while the map is moved and zoomed.
 */
const COLORS = { land: '#f3f0e9', park: '#dcebd3', edge: '#e3ded3', street: '#ffffff', avenue: '#fde6b3' };

/** Streets by how much finer their net is than that of the tile's own edges. */
const STREETS = [
  { level: 2, width: 3, color: COLORS.street },
  { level: 1, width: 6, color: COLORS.street },
  { level: 0, width: 9, color: COLORS.street },
  { level: -1, width: 12, color: COLORS.avenue },
] as const;

const COARSEST = 3;
const PARK_LEVEL = 15;

const places = new Map<string, number>();

/** Something between 0 and 1 that is always the same for the same numbers. */
function chance(...numbers: number[]): number {
  let hash = 2166136261;
  for (const number of numbers) hash = Math.imul(hash ^ number, 16777619) ^ (hash >>> 13);
  return (hash >>> 0) / 2 ** 32;
}

/**
 * Where a street runs, as a part of the world's width. The net of each level halves the spaces of the one above,
 * never quite in the middle.
 */
function placeOf(axis: number, level: number, index: number): number {
  if (level <= COARSEST) return index / 2 ** level;
  if (index % 2 === 0) return placeOf(axis, level - 1, index / 2);
  const key = `${axis}:${level}:${index}`;
  const known = places.get(key);
  if (known !== undefined) return known;
  const before = placeOf(axis, level - 1, (index - 1) / 2);
  const after = placeOf(axis, level - 1, (index + 1) / 2);
  const place = before + (after - before) * (0.36 + 0.28 * chance(axis, level, index));
  places.set(key, place);
  return place;
}

export function drawGround(canvas: HTMLCanvasElement, size: number, tile: { x: number; y: number; z: number }) {
  const scale = Math.min(globalThis.devicePixelRatio ?? 1, 2);
  canvas.width = size * scale;
  canvas.height = size * scale;
  const pen = canvas.getContext('2d');
  if (!pen) return;
  pen.scale(scale, scale);
  pen.fillStyle = COLORS.land;
  pen.fillRect(0, 0, size, size);

  const corner = [tile.x, tile.y];
  const toPixels = (axis: number, place: number) => (place * 2 ** tile.z - corner[axis]!) * size;
  /** The numbers of the streets of a level that cross or neighbour the tile. */
  const near = (axis: number, level: number) => {
    const spaces = 2 ** (level - tile.z);
    const first = Math.floor(corner[axis]! * spaces) - 1;
    return Array.from({ length: Math.ceil(spaces) + 3 }, (_, step) => first + step);
  };

  if (tile.z >= PARK_LEVEL - 3) {
    pen.fillStyle = COLORS.park;
    for (const column of near(0, PARK_LEVEL)) {
      for (const row of near(1, PARK_LEVEL)) {
        if (chance(column, row) > 0.07) continue;
        const [left, right] = [column, column + 1].map((index) => toPixels(0, placeOf(0, PARK_LEVEL, index)));
        const [top, bottom] = [row, row + 1].map((index) => toPixels(1, placeOf(1, PARK_LEVEL, index)));
        pen.fillRect(left!, top!, right! - left!, bottom! - top!);
      }
    }
  }

  for (const outline of [true, false]) {
    for (const { level, width, color } of STREETS) {
      pen.strokeStyle = outline ? COLORS.edge : color;
      pen.lineWidth = outline ? width + 1.5 : width;
      for (const axis of [0, 1]) drawStreets(axis, tile.z + level, level === 2);
    }
  }

  function drawStreets(axis: number, level: number, withGaps: boolean) {
    const across = 1 - axis;
    for (const index of near(axis, level)) {
      const place = toPixels(axis, placeOf(axis, level, index));
      for (const block of near(across, level - 1)) {
        // Not every small street goes on behind the next crossing.
        if (withGaps && index % 2 !== 0 && chance(axis, level, index, block) < 0.4) continue;
        const from = toPixels(across, placeOf(across, level - 1, block));
        const to = toPixels(across, placeOf(across, level - 1, block + 1));
        pen!.beginPath();
        pen!.moveTo(axis === 0 ? place : from, axis === 0 ? from : place);
        pen!.lineTo(axis === 0 ? place : to, axis === 0 ? to : place);
        pen!.stroke();
      }
    }
  }
}
