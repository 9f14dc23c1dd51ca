import { useCallback, useEffect, useInsertionEffect, useMemo, useRef, useState } from 'react';
import { useRefocus } from '@/utils/useRefocus';
import type { GraphQLDocument } from './client';
import { createRequester, type RequestOptions, type RequestState } from './requester';

const UNTOUCHED: RequestState<never> = { loading: false };

/** A request's runs and their state. Another `subject` starts afresh: nothing of the former one is shown or told. */
function useRuns<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  options: RequestOptions<Data, Variables>,
  subject = '',
) {
  const [shown, setShown] = useState<{ subject: string; state: RequestState<Data> }>({ subject, state: UNTOUCHED });
  if (shown.subject !== subject) setShown({ subject, state: UNTOUCHED });
  const latest = useRef(options);
  latest.current = options;
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);

  const requester = useMemo(
    () =>
      createRequester(
        document,
        // A request may still be sent for a screen that has gone, but nobody is told of it.
        () => (mounted.current ? latest.current : { ...latest.current, onCompleted: undefined, onError: undefined }),
        (change) => setShown((before) => ({ ...before, state: { ...before.state, ...change } })),
      ),
    [document],
  );

  const reset = useCallback(() => {
    requester.drop();
    setShown((before) => ({ ...before, state: UNTOUCHED }));
  }, [requester]);

  return { ...requester, reset, state: shown.subject === subject ? shown.state : UNTOUCHED };
}

/**
 * A request that the screen sends when it wants to. Each run ends with a call of `onCompleted` or `onError`, unless
 * the screen has gone by then. `data` and `error` are those of the newest run; `reset` forgets them, and the runs
 * that are under way.
 */
export function useRequest<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  options: RequestOptions<Data, Variables> = {},
) {
  const { run, state, reset } = useRuns(document, options);
  return [run, { ...state, reset }] as const;
}

interface QueryOptions<Data, Variables> extends RequestOptions<Data, Variables> {
  variables?: Variables;
  /** Nothing is sent by itself as long as this holds, and what came before is forgotten. */
  skip?: boolean;
  /** Sent again whenever the screen comes back to the front, as a history needs it. */
  rereads?: boolean;
}

/**
 * A request that the screen opens with: sent once it shows, and again whenever the variables change. Answers for
 * former variables are neither shown nor told. One that failed is sent again when the screen comes back to the front.
 */
export function useQuery<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  { variables, skip = false, rereads = false, ...options }: QueryOptions<Data, Variables> = {},
) {
  const key = JSON.stringify(variables ?? {});
  const { run, drop, state } = useRuns(document, options, `${skip} ${key}`);
  const latestKey = useRef(key);
  latestKey.current = key;
  // A dialog or timer may hold on to this function: it still asks with the present variables.
  const refetch = useCallback(() => run(JSON.parse(latestKey.current) as Variables), [run]);
  // Together with the drawing: an answer that came between it and the effect below would pass for the new variables'.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the runs end with the variables that they were for
  useInsertionEffect(() => drop, [drop, key, skip]);
  useEffect(() => {
    if (!skip) run(JSON.parse(key) as Variables);
  }, [run, key, skip]);
  useRefocus(() => {
    if (!skip && !state.loading && (rereads || state.error)) refetch();
  });
  return { ...state, loading: state.loading || (!skip && state === UNTOUCHED), refetch };
}
