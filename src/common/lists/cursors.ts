import type { PageInfo, Position } from './pager';

/** Where a page of the wallet's or the bills' lists ends. Some lists are sorted by name, others by the last change. */
export interface Cursors extends PageInfo {
  endCursorId: string | null;
  endCursorName?: string | null;
  endCursorUpdatedAt?: string | null;
}

export const cursorByName = ({ after }: Position<Cursors>) => ({
  afterCursorId: after?.endCursorId ?? null,
  afterCursorName: after?.endCursorName ?? null,
});

export const cursorByUpdate = ({ after }: Position<Cursors>) => ({
  afterCursorId: after?.endCursorId ?? null,
  afterCursorUpdatedAt: after?.endCursorUpdatedAt ?? null,
});
