import { useCallback, useEffect, useRef, useState } from 'react';
import type { FetchPolicy, GraphQLClient, GraphQLDocument } from './client';
import { CLIENT } from './clients';
import { type RequestError, toRequestError } from './requestError';

interface RequestOptions<Data> {
  client?: GraphQLClient;
  policy?: FetchPolicy;
  /** What either of them returns only matters when it is a promise: the run ends with it. */
  onCompleted?: (data: Data) => unknown;
  onError?: (error: RequestError) => unknown;
}

interface RequestState<Data> {
  loading: boolean;
  data?: Data;
  error?: RequestError;
}

/**
 * A request that the screen sends when it wants to. Each run ends with exactly one call of `onCompleted` or
 * `onError`, unless the screen has gone by then. `data` and `error` are those of the newest run.
 */
export function useRequest<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  options: RequestOptions<Data> = {},
) {
  const [state, setState] = useState<RequestState<Data>>({ loading: false });
  const latest = useRef(options);
  latest.current = options;
  const runs = useRef(0);
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);

  const run = useCallback(
    async (variables?: Variables): Promise<void> => {
      const { client = CLIENT, policy } = latest.current;
      const number = ++runs.current;
      setState((before) => ({ ...before, loading: true, error: undefined }));
      let data: Data;
      try {
        data = await client.request(document, variables, policy);
      } catch (fault) {
        if (!mounted.current) return;
        const error = toRequestError(fault);
        if (number === runs.current) setState((before) => ({ ...before, loading: false, error }));
        await latest.current.onError?.(error);
        return;
      }
      if (!mounted.current) return;
      if (number === runs.current) setState({ loading: false, data });
      await latest.current.onCompleted?.(data);
    },
    [document],
  );

  return [run, state] as const;
}

/** A request that the screen opens with: sent once it shows, and again whenever the variables change. */
export function useQuery<Data, Variables>(
  document: GraphQLDocument<Data, Variables>,
  { variables, ...options }: RequestOptions<Data> & { variables?: Variables } = {},
) {
  const [run, state] = useRequest(document, options);
  const key = JSON.stringify(variables ?? {});
  const refetch = useCallback(() => run(JSON.parse(key) as Variables), [run, key]);
  useEffect(() => {
    refetch();
  }, [refetch]);
  const untouched = !state.loading && !state.data && !state.error;
  return { ...state, loading: state.loading || untouched, refetch };
}
