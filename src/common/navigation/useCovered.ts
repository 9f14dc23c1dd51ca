import { NavigationContext } from '@react-navigation/native';
import { createContext, useContext, useEffect, useState } from 'react';
import { onNewScreen } from './onNewScreen';

/** Around a page that is locked: what it has opened is covered too. */
export const LockedPage = createContext(false);

/**
 * Whether another screen has covered the one that this part belongs to, since the part has opened. A dialog may well
 * open on a covered screen: it tells how something ended that a later screen has asked for.
 */
export function useCovered(isOpen: boolean): boolean {
  const screen = useContext(NavigationContext);
  const isLocked = useContext(LockedPage);
  const [isCovered, setCovered] = useState(false);
  if (isCovered && !isOpen) setCovered(false);

  useEffect(() => {
    if (!isOpen || !screen) return;
    return onNewScreen(() => setCovered(!screen.isFocused()));
  }, [isOpen, screen]);

  return isCovered || (isOpen && isLocked);
}
