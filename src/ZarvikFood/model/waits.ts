/** The pauses between a dialog or loader that closes and whatever follows it. Once ended, nothing follows. */
export function createWaits() {
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let hasEnded = false;
  return {
    /** Gives the function that calls it off. */
    after(delay: number, goOn: () => void): () => void {
      if (hasEnded) return () => {};
      const timer = setTimeout(() => {
        timers.delete(timer);
        goOn();
      }, delay);
      timers.add(timer);
      return () => {
        clearTimeout(timer);
        timers.delete(timer);
      };
    },
    /** For a screen that opens: gives the function that ends all its waits. */
    begin() {
      hasEnded = false;
      return () => {
        hasEnded = true;
        for (const timer of timers) clearTimeout(timer);
        timers.clear();
      };
    },
  };
}

export type After = ReturnType<typeof createWaits>['after'];

/** What separates two dialogs, in milliseconds. */
export const BREATH = 500;
