import type { ZarvikFoodState } from '@/store/zarvikFood';

/** The height of banner and card together, how far they move up, and that height less the category bar's. */
export function scrollPreset(hasVouchers: boolean): ZarvikFoodState['scrollAnimation'] {
  return hasVouchers ? [480, -480, 430] : [350, -350, 300];
}

/**
 * Where a list that comes to the front has to stand, so that the header doesn't move: as far as the list before it
 * while the header still shows, else where it was left itself, but no higher than the header's end.
 */
export function offsetInStep(former: number, own: number, collapsed: number): number {
  return former < collapsed ? Math.max(0, former) : Math.max(own, collapsed);
}
