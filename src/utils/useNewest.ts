import { useInsertionEffect, useRef } from 'react';

/** Holds the newest `value`. Not an effect event: inside `memo`, React 19.2 keeps the first callback of those for good. */
export function useNewest<Value>(value: Value) {
  const newest = useRef(value);
  useInsertionEffect(() => {
    newest.current = value;
  });
  return newest;
}
