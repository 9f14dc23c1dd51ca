import { useEffect, useState } from 'react';
import { useNewest } from '@/utils/useNewest';

/**
 * Runs the newest `callback` once, `delay` milliseconds after the screen has opened. With a `subject` the time runs
 * only while there is one (a notice that shows, a map that is ready), and begins again with each new one.
 */
export function useTimeout(callback: () => unknown, delay: number, { subject }: { subject: unknown } = ALWAYS) {
  const newest = useNewest(callback);
  useEffect(() => {
    if (!subject) return;
    const timer = setTimeout(() => newest.current(), delay);
    return () => clearTimeout(timer);
  }, [newest, delay, subject]);
}

const ALWAYS = { subject: true };

/** Whether the screen has been open for `delay` milliseconds. */
export function useElapsed(delay: number): boolean {
  const [hasElapsed, setElapsed] = useState(false);
  useTimeout(() => setElapsed(true), delay);
  return hasElapsed;
}
