import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useInsertionEffect, useRef } from 'react';

/** Runs each time the screen comes back to the front, but not when it opens. */
export function useRefocus(callback: () => unknown) {
  // Not an effect event: inside `memo`, React 19.2 keeps the first callback of those for good.
  const newest = useRef(callback);
  useInsertionEffect(() => {
    newest.current = callback;
  });
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (opened.current) newest.current();
      opened.current = true;
    }, []),
  );
}
