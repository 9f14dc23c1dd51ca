import { type RequestError, toRequestError } from '@/graphql/requestError';
import { isAppReturning } from '@/utils/onAppReturn';

export interface PageInfo {
  hasNextPage?: boolean | null;
}

/** Where the page that is asked for begins, in each of the ways that services count. */
export interface Position<Info = never> {
  /** From 0. */
  page: number;
  /** How many rows the pages before have brought. */
  offset: number;
  /** The end of the page before; nothing for the first. */
  after?: Info;
}

/** Bare rows, or rows with a cursor that says whether more follow. */
export type Page<Row, Info> = readonly Row[] | { edges: readonly Row[]; pageInfo: Info };

export interface PagerSettings<Row, Info> {
  ask: (position: Position<Info>) => Promise<Page<Row, Info>>;
  /** With it, a row that is already there isn't added again. Else pages are appended as they come. */
  joinBy?: (row: Row) => unknown;
  /** What ends a list of bare rows; an empty page by default. */
  endsAt?: 'emptyPage' | 'nothingNew' | 'never';
  onError?: (error: RequestError, position: Position<Info>) => void;
}

interface Pages<Row> {
  rows: Row[];
  /** A first page has come. */
  isLoaded: boolean;
  /** A first page is on its way. */
  loading: boolean;
  /** Somebody pulled for it. */
  refreshing: boolean;
  loadingMore: boolean;
  hasMore: boolean;
  /** Why the last first page didn't come. */
  error?: RequestError;
  /** There is no newer first page than one from before that. */
  isOld: boolean;
  /** The last further page didn't come; the rows are still good. */
  nextFailed: boolean;
}

const IDLE = { loading: false, refreshing: false, loadingMore: false };
const FIRST: Position = { page: 0, offset: 0 };

/** Keeps the pages of one list in order: one request at a time, and a new first page voids whatever is under way. */
export function createPager<Row, Info extends PageInfo>(settings: () => PagerSettings<Row, Info>) {
  let state: Pages<Row> = { ...IDLE, rows: [], isLoaded: false, hasMore: false, isOld: false, nextFailed: false };
  let next: Position<Info> = FIRST;
  let newest = 0;
  const listeners = new Set<() => void>();

  function set(change: Partial<Pages<Row>>) {
    state = { ...state, ...change };
    for (const listener of listeners) listener();
  }

  function take(page: Page<Row, Info>, position: Position<Info>, keepsRest: boolean) {
    const { joinBy, endsAt = 'emptyPage' } = settings();
    const { edges, pageInfo } = 'edges' in page ? page : { edges: page, pageInfo: undefined };
    const before = position === FIRST ? [] : state.rows;
    const added = joinBy ? unseen(edges, before, joinBy) : edges;
    const ended = { emptyPage: edges.length === 0, nothingNew: added.length === 0, never: false }[endsAt];
    const hasMore = pageInfo ? Boolean(pageInfo.hasNextPage) : !ended;
    const rest = keepsRest && hasMore && joinBy ? rowsAfter(added, state.rows, joinBy) : [];
    const rows = [...before, ...added, ...rest];
    const isOld = position !== FIRST && state.isOld;
    if (rest.length > 0) {
      next = { ...next, offset: next.offset + rows.length - state.rows.length };
      set({ ...IDLE, rows, isOld });
      return;
    }
    // A list that never ends asks for an empty page again, so that what appears there later isn't skipped.
    const step = edges.length > 0 ? 1 : 0;
    next = { page: position.page + step, offset: position.offset + edges.length, after: pageInfo };
    set({ ...IDLE, rows, isLoaded: true, hasMore, isOld });
  }

  async function load(position: Position<Info>, meanwhile: Partial<Pages<Row>>, keepsRest = false) {
    const number = ++newest;
    const isUnasked = isAppReturning();
    set({ ...IDLE, nextFailed: false, ...meanwhile });
    try {
      const page = await settings().ask(position);
      if (number === newest) take(page, position, keepsRest);
    } catch (fault) {
      if (number !== newest) return;
      const error = toRequestError(fault);
      error.isUnasked = isUnasked;
      set({ ...IDLE, ...(position === FIRST ? { error, isOld: true } : { nextFailed: true }) });
      settings().onError?.(error, position);
    }
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Begins again with the first page; the rows stay until it has come. */
    reload: () => load(FIRST, { loading: true, error: undefined }),
    refresh: () => load(FIRST, { loading: true, refreshing: true, error: undefined }),
    /** Puts what the first page is now in the place of the old one; the rows after it stay. */
    reread: () => load(FIRST, { loading: true, error: undefined }, true),
    async loadMore() {
      if (state.hasMore && !state.loading && !state.loadingMore) await load(next, { loadingMore: true });
    },
    /** Changes the rows that are shown, such as after a removal. */
    update: (change: (rows: Row[]) => Row[]) => set({ rows: change(state.rows) }),
    /** Nothing more is heard of what is under way. */
    drop() {
      newest++;
      set(IDLE);
    },
  };
}

function unseen<Row>(rows: readonly Row[], before: Row[], idOf: (row: Row) => unknown): Row[] {
  const seen = new Set(before.map(idOf));
  return rows.filter((row) => !seen.has(idOf(row)) && seen.add(idOf(row)));
}

/** The old rows that follow the new first page. Without a row in common, nobody knows what lies between. */
function rowsAfter<Row>(first: readonly Row[], old: Row[], idOf: (row: Row) => unknown): Row[] {
  const places = new Map(old.map((row, place) => [idOf(row), place]));
  const last = first.findLast((row) => places.has(idOf(row)));
  return last === undefined ? [] : unseen(old.slice(places.get(idOf(last))! + 1), [...first], idOf);
}
