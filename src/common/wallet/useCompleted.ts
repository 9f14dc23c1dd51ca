import { useEffect, useEffectEvent } from 'react';

/**
 * Calls back once for each time that the digits become complete: also when the same ones are entered again after
 * an erased digit, and never because the screen was drawn anew. The newest callback is the one that is called.
 */
export function useCompleted(digits: string, length: number, onCompleted: () => void) {
  const complete = useEffectEvent(onCompleted);
  useEffect(() => {
    if (digits.length === length) complete();
  }, [digits, length]);
}
