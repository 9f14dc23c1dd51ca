import type { Cursors } from '@/common/lists/cursors';
import type { PagePosition } from '@/common/lists/pager';

export const MAX_PAGE_SIZE = 10;

/**
 * Drops the rows of a later page that has too many, and continues after that page. The logs request it again instead.
 * The first page may have any number of rows.
 */
export function ignoreOversizedPage<Row>(page: { edges: Row[]; pageInfo: Cursors }, { after }: PagePosition<Cursors>) {
  return after && page.edges.length > MAX_PAGE_SIZE ? { ...page, edges: [] } : page;
}
