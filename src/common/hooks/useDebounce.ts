import { useCallback, useEffect, useRef } from 'react';
import { useNewest } from '@/utils/useNewest';

/**
 * Runs the newest `callback` with the last arguments once the calls have stopped for `delay` milliseconds. A run that
 * is still to come is dropped when the screen goes or `delay` changes.
 */
export function useDebounce<Args extends unknown[]>(callback: (...args: Args) => void, delay: number) {
  const newest = useNewest(callback);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new delay ends the wait of the old one
  useEffect(() => () => clearTimeout(timer.current), [delay]);

  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => newest.current(...args), delay);
    },
    [newest, delay],
  );
}
