import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';

/** Runs each time the screen comes back to the front, but not when it opens. */
export function useRefocus(callback: () => unknown) {
  const run = useEffectEvent(callback);
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (opened.current) run();
      opened.current = true;
    }, []),
  );
}
