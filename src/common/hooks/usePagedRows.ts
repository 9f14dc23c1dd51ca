import { useCallback, useEffect, useRef, useState } from 'react';
import { type RequestError, toRequestError } from '@/graphql/requestError';

export interface Page<Row, Info extends { hasNextPage: boolean }> {
  edges: Row[];
  pageInfo: Info;
}

interface Rows<Row, Info> {
  rows: Row[];
  /** Where the last page ended. */
  pageInfo?: Info;
  error?: RequestError;
  /** The last page asked for didn't come; the rows are still good. */
  nextFailed: boolean;
}

/** The rows of one list that comes in pages. `ask` gets the end of the page before, and nothing for the first. */
export function usePagedRows<Row extends { node: { id: string } }, Info extends { hasNextPage: boolean }>(
  ask: (after?: Info) => Promise<Page<Row, Info>>,
) {
  const [state, setState] = useState<Rows<Row, Info>>({ rows: [], nextFailed: false });
  const latestAsk = useRef(ask);
  useEffect(() => {
    latestAsk.current = ask;
  });
  // Counts the first pages asked for: what an earlier one brings, or the pages after it, comes too late.
  const generation = useRef(0);
  /** The end after which a page is already on its way. */
  const awaited = useRef<Info>(undefined);

  const reload = useCallback(async () => {
    const current = ++generation.current;
    awaited.current = undefined;
    setState((before) => ({ ...before, error: undefined }));
    try {
      const { edges, pageInfo } = await latestAsk.current();
      if (current === generation.current) setState({ rows: edges, pageInfo, nextFailed: false });
    } catch (fault) {
      if (current === generation.current) setState((before) => ({ ...before, error: toRequestError(fault) }));
    }
  }, []);

  /** Forgets everything, also what is on its way. */
  const clear = useCallback(() => {
    generation.current += 1;
    setState({ rows: [], nextFailed: false });
  }, []);

  async function loadMore() {
    const after = state.pageInfo;
    if (!after?.hasNextPage || awaited.current === after) return;
    awaited.current = after;
    const current = generation.current;
    setState((before) => ({ ...before, nextFailed: false }));
    try {
      const { edges, pageInfo } = await latestAsk.current(after);
      if (current !== generation.current) return;
      setState((before) => ({ ...before, rows: [...before.rows, ...edges], pageInfo }));
    } catch {
      if (current !== generation.current) return;
      awaited.current = undefined;
      setState((before) => ({ ...before, nextFailed: true }));
    }
  }

  const remove = useCallback(
    (id: string) => setState((before) => ({ ...before, rows: before.rows.filter(({ node }) => node.id !== id) })),
    [],
  );

  return { ...state, isLoaded: Boolean(state.pageInfo), reload, clear, loadMore, remove };
}
