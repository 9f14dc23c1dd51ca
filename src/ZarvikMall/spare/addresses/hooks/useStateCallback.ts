import { type SetStateAction, useCallback, useEffect, useRef, useState } from 'react';

/** Like `useState`, but the setter also takes a callback that runs after the render. Only the latest callback runs. */
export function useStateCallback<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const pendingCallback = useRef<(value: Value) => void>(undefined);
  useEffect(() => {
    const callback = pendingCallback.current;
    pendingCallback.current = undefined;
    callback?.(value);
  }, [value]);
  const set = useCallback((next: SetStateAction<Value>, callback?: (value: Value) => void) => {
    pendingCallback.current = callback;
    setValue(next);
  }, []);
  return [value, set] as const;
}
