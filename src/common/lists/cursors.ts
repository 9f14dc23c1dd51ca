import type { PageInfo, PagePosition } from './pager';

/** The end of a page in the lists of the wallet and the bills. Some are sorted by name, others by their last update. */
export interface Cursors extends PageInfo {
  endCursorId: string | null;
  endCursorName?: string | null;
  endCursorUpdatedAt?: string | null;
}

/** The variables that request the next page of a list that is sorted by name. */
export const cursorByName = ({ after }: PagePosition<Cursors>) => ({
  afterCursorId: after?.endCursorId ?? null,
  afterCursorName: after?.endCursorName ?? null,
});

/** The variables that request the next page of a list that is sorted by its last update. */
export const cursorByUpdate = ({ after }: PagePosition<Cursors>) => ({
  afterCursorId: after?.endCursorId ?? null,
  afterCursorUpdatedAt: after?.endCursorUpdatedAt ?? null,
});
