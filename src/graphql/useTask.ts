import { useEffect, useRef, useState } from 'react';
import { type RequestError, toRequestError } from './requestError';

export interface TaskOutcome {
  onCompleted: () => void;
  onError: (error: RequestError) => void;
}

/**
 * `useRequest` for a task of several requests, such as a change that looks up what became of it when its answer is
 * lost. One runs at a time, and a screen that has gone is told nothing.
 */
export function useTask<Args extends unknown[]>(task: (...args: Args) => Promise<unknown>, outcome: TaskOutcome) {
  const [loading, setLoading] = useState(false);
  const running = useRef(false);
  const listening = useRef<TaskOutcome>(undefined);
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
    const error = await task(...args).then(() => undefined, toRequestError);
    running.current = false;
    setLoading(false);
    if (error) listening.current?.onError(error);
    else listening.current?.onCompleted();
  }
  return [run, loading] as const;
}
