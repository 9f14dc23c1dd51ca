import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useNewest } from './useNewest';

/** Runs each time the screen comes back to the front, but not when it opens. */
export function useRefocus(callback: () => unknown) {
  const newest = useNewest(callback);
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (opened.current) newest.current();
      opened.current = true;
    }, [newest]),
  );
}
