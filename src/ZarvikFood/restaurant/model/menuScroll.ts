import type { ZarvikFoodState } from '@/store/zarvikFood';

/** The height of the banner with the card, how far they move up, and that height without the category bar. */
export function scrollPreset(hasVouchers: boolean): ZarvikFoodState['scrollAnimation'] {
  return hasVouchers ? [480, -480, 430] : [350, -350, 300];
}

/**
 * The offset for a list that is about to show, chosen so that the header doesn't move. While the header is visible,
 * this is the offset of the previous list. Otherwise, the list keeps its own offset, but at least `collapsedOffset`.
 */
export function syncedOffset(previousOffset: number, listOffset: number, collapsedOffset: number): number {
  return previousOffset < collapsedOffset ? Math.max(0, previousOffset) : Math.max(listOffset, collapsedOffset);
}
