import { useId, useLayoutEffect } from 'react';
import { useShared, watchedValue } from '../hooks/sharedValue';

/** The layers that show, the newest last. */
const open = watchedValue<readonly string[]>([]);

export function useOpenLayer(isOpen: boolean) {
  const id = useId();
  useLayoutEffect(() => {
    if (!isOpen) return;
    open.set([...open.get(), id]);
    return () => open.set(open.get().filter((other) => other !== id));
  }, [id, isOpen]);
}

export const useNewestLayer = () => useShared(open).at(-1);
