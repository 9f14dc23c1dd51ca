/** 0 runs from west to east, and 1 from north to south. Positions along both are fractions of the world map's width. */
export type Axis = 0 | 1;

/** The space between two neighboring streets of a grid, along one axis. */
export interface Block {
  index: number;
  start: number;
  end: number;
}

/** The grid of this level has four blocks along each axis. Each finer grid splits every block in two. */
const COARSEST_LEVEL = 2;

/** Streets of finer grids have no names. */
const MAX_NAMED_LEVEL = 20;

const STREET_NAMES = [
  'Acacia Banaba Camia Dapdap Ipil Kamagong Lauan Mahogany Molave Narra Rosal Sampaguita Talisay Tindalo Yakal',
  'Aguinaldo Balagtas Bonifacio Burgos Jacinto Laurel Luna Mabini Osmeña Panganiban Quezon Rizal Roxas Silang Zamora',
].map((names) => names.split(' '));

/** A number between 0 and 1 that looks random, but is always the same for the same arguments. */
export function seededRandom(...numbers: number[]): number {
  let hash = 2166136261;
  for (const number of numbers) {
    hash = Math.imul(hash ^ number, 16777619);
    hash ^= hash >>> 15;
  }
  return (Math.imul(hash, 2246822519) >>> 0) / 2 ** 32;
}

/** The blocks along one axis that overlap the range from `start` to `end`: a list for each level up to `maxLevel`. */
export function blocksByLevel(axis: Axis, maxLevel: number, start: number, end: number): Block[][] {
  const overlapsRange = (block: Block) => block.end >= start && block.start <= end;
  const count = 2 ** COARSEST_LEVEL;
  const coarsestBlocks = Array.from({ length: count }, (_, index) => ({
    index,
    start: index / count,
    end: (index + 1) / count,
  })).filter(overlapsRange);

  // The lower levels have no grid of their own, so they get the same blocks.
  const levels: Block[][] = Array(COARSEST_LEVEL + 1).fill(coarsestBlocks);
  for (let level = COARSEST_LEVEL + 1; level <= maxLevel; level++) {
    const blocks = levels[level - 1]!.flatMap((block) => splitBlock(axis, level, block));
    levels.push(blocks.filter(overlapsRange));
  }
  return levels;
}

/** Splits a block by a new street near its middle. */
function splitBlock(axis: Axis, level: number, { index, start, end }: Block): Block[] {
  const middle = start + (end - start) * (0.41 + 0.18 * seededRandom(axis, level, index));
  return [
    { index: index * 2, start, end: middle },
    { index: index * 2 + 1, start: middle, end },
  ];
}

/**
 * The name of the street at the start of a block. It is the same in every grid that has this street, although the index
 * of the block doubles with each finer grid. Neighboring streets have different names, as the number of names is odd.
 */
export function streetName(axis: Axis, level: number, { index }: Block): string {
  const names = STREET_NAMES[axis]!;
  return `${names[(index * 2 ** (MAX_NAMED_LEVEL - level)) % names.length]} ${axis === 0 ? 'Street' : 'Avenue'}`;
}
