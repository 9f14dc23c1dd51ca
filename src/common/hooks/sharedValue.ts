import { useSyncExternalStore } from 'react';
import { atSignOut } from '@/utils/sessionLife';

/** A value that screens and code outside them read and change alike. */
export interface SharedValue<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

/** For the top level of a module. Like the store, it returns to `initial` at sign-out. */
export function sharedValue<Value>(initial: Value): SharedValue<Value> {
  const listeners = new Set<() => void>();
  let current = initial;
  const shared: SharedValue<Value> = {
    get: () => current,
    set(value) {
      current = value;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  atSignOut(() => shared.set(initial));
  return shared;
}

/** The value, drawn anew whenever it changes. */
export function useShared<Value>({ subscribe, get }: SharedValue<Value>): Value {
  return useSyncExternalStore(subscribe, get, get);
}
