import type { Cursors } from '@/common/lists/cursors';
import type { PagePosition } from '@/common/lists/pager';

export const MAX_PAGE_SIZE = 10;

/** Returns the page without its rows if it has too many. The first page may have any number. */
export function ignoreOversizedPage<Row>(page: { edges: Row[]; pageInfo: Cursors }, { after }: PagePosition<Cursors>) {
  return after && page.edges.length > MAX_PAGE_SIZE ? { ...page, edges: [] } : page;
}
