import { useLayoutEffect } from 'react';
import { useShared, watchedValue } from '../hooks/sharedValue';

interface OpenLayer {
  /** Higher than that of all that opened before. */
  id: number;
  hasWindow: boolean;
}

let lastId = 0;
/** The layers that show, the newest last. */
const open = watchedValue<readonly OpenLayer[]>([]);

/** To be called by all that covers the page and waits for somebody, with or without a window of its own. */
export function useOpenLayer(isOpen: boolean, hasWindow = true) {
  useLayoutEffect(() => {
    if (!isOpen) return;
    lastId += 1;
    const id = lastId;
    open.set([...open.get(), { id, hasWindow }]);
    return () => open.set(open.get().filter((other) => other.id !== id));
  }, [isOpen, hasWindow]);
}

/** 0 while there is none. */
export const useNewestWindow = () =>
  useShared(open, (layers) => layers.findLast(({ hasWindow }) => hasWindow)?.id ?? 0);

/** Whether a page may take the keyboard. */
export const useNothingOpen = () => useShared(open, ({ length }) => length === 0);
