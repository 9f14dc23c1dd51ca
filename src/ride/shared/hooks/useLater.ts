import { useEffect, useState } from 'react';

/** Runs things after a while. What is still to come ends with the screen, or with `drop`. */
export function useLater() {
  const [later] = useState(() => {
    const timers = new Set<ReturnType<typeof setTimeout>>();
    return {
      after(delay: number, run: () => void) {
        timers.add(setTimeout(run, delay));
      },
      drop() {
        for (const timer of timers) clearTimeout(timer);
        timers.clear();
      },
    };
  });
  useEffect(() => later.drop, [later]);
  return later;
}
