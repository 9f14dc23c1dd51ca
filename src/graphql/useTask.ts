import { useEffect, useRef, useState } from 'react';
import { type RequestError, toRequestError } from './requestError';

export interface TaskCallbacks<Result = unknown> {
  onCompleted: (result: Result) => void;
  onError: (error: RequestError) => void;
}

/**
 * Like `useRequest`, but for a task of several requests, such as a change and a look-up when the change got no
 * response. A call is ignored while the task is running. After the screen has unmounted, no callback is called.
 */
export function useTask<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
  callbacks: TaskCallbacks<NoInfer<Result>>,
) {
  const [loading, setLoading] = useState(false);
  const isRunning = useRef(false);
  const mountedCallbacks = useRef<TaskCallbacks<Result>>(undefined);
  useEffect(() => {
    mountedCallbacks.current = callbacks;
    return () => {
      mountedCallbacks.current = undefined;
    };
  });

  async function run(...args: Args) {
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    const outcome = await task(...args).then((result) => ({ result }), toRequestError);
    isRunning.current = false;
    setLoading(false);
    if ('result' in outcome) mountedCallbacks.current?.onCompleted(outcome.result);
    else mountedCallbacks.current?.onError(outcome);
  }
  return [run, loading] as const;
}
