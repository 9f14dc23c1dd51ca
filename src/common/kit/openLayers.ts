import { useId, useLayoutEffect } from 'react';
import { useShared, watchedValue } from '../hooks/sharedValue';

interface OpenLayer {
  id: string;
  hasWindow: boolean;
}

/** The layers that show, the newest last. */
const open = watchedValue<readonly OpenLayer[]>([]);

/** To be called by all that covers the page and waits for somebody, with or without a window of its own. */
export function useOpenLayer(isOpen: boolean, hasWindow = true) {
  const id = useId();
  useLayoutEffect(() => {
    if (!isOpen) return;
    open.set([...open.get(), { id, hasWindow }]);
    return () => open.set(open.get().filter((other) => other.id !== id));
  }, [id, isOpen, hasWindow]);
}

export const useNewestWindow = () => useShared(open, (layers) => layers.findLast(({ hasWindow }) => hasWindow)?.id);

/** Whether a page may take the keyboard. */
export const useNothingOpen = () => useShared(open, ({ length }) => length === 0);
