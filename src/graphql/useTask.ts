import { useEffect, useRef, useState } from 'react';
import { type RequestError, toRequestError } from './requestError';

export interface TaskOutcome<Result = unknown> {
  onCompleted: (result: Result) => void;
  onError: (error: RequestError) => void;
}

/**
 * `useRequest` for a task of several requests, such as a change that looks up what became of it when its answer is
 * lost. One runs at a time, and a screen that has gone is told nothing.
 */
export function useTask<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
  outcome: TaskOutcome<NoInfer<Result>>,
) {
  const [loading, setLoading] = useState(false);
  const running = useRef(false);
  const listening = useRef<TaskOutcome<Result>>(undefined);
  useEffect(() => {
    listening.current = outcome;
    return () => {
      listening.current = undefined;
    };
  });

  async function run(...args: Args) {
    if (running.current) return;
    running.current = true;
    setLoading(true);
    const end = await task(...args).then((result) => ({ result }), toRequestError);
    running.current = false;
    setLoading(false);
    if ('result' in end) listening.current?.onCompleted(end.result);
    else listening.current?.onError(end);
  }
  return [run, loading] as const;
}
