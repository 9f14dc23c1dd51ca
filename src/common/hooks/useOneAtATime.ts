import { useRef } from 'react';

/** Wraps a task so that calls are ignored while it is running, such as the second tap of a double tap. */
export function useOneAtATime<Args extends unknown[]>(task: (...args: Args) => Promise<void>) {
  const isRunning = useRef(false);
  return async (...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await task(...args);
    } finally {
      isRunning.current = false;
    }
  };
}
