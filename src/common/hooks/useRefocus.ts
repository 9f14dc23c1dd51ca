import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { useNewest } from './useNewest';

/** Runs each time the screen comes back to the front, but not when it opens; outside of screens, never. */
export function useRefocus(callback: () => unknown) {
  const newest = useNewest(callback);
  const navigation = useContext(NavigationContext);
  const wasLeft = useRef(false);
  useEffect(() => {
    const stopBlur = navigation?.addListener('blur', () => {
      wasLeft.current = true;
    });
    const stopFocus = navigation?.addListener('focus', () => {
      if (wasLeft.current) newest.current();
      wasLeft.current = false;
    });
    return () => {
      stopBlur?.();
      stopFocus?.();
    };
  }, [navigation, newest]);
}
