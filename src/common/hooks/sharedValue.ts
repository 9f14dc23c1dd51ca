import { useSyncExternalStore } from 'react';
import { atSignOut } from '@/utils/sessionLife';

/** A value that both screens and other code can read and change. */
export interface SharedValue<Value> {
  get: () => Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

/** For the top level of a module. Like the store, it returns to `initial` at sign-out. */
export function sharedValue<Value>(initial: Value): SharedValue<Value> {
  const shared = watchedValue(initial);
  atSignOut(() => shared.set(initial));
  return shared;
}

/** The same for a model that belongs to a single screen. */
export function watchedValue<Value>(initial: Value): SharedValue<Value> {
  const listeners = new Set<() => void>();
  let current = initial;
  return {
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
}

/** Changes some fields of a value and keeps the others. */
export function merge<Value>(shared: SharedValue<Value>, changes: Partial<Value>) {
  shared.set({ ...shared.get(), ...changes });
}

/** The value, or the part that `pick` takes from it. The component renders again whenever that changes. */
export function useShared<Value>(shared: SharedValue<Value>): Value;
export function useShared<Value, Part>(shared: SharedValue<Value>, pick: (value: Value) => Part): Part;
export function useShared({ subscribe, get }: SharedValue<unknown>, pick = (value: unknown) => value) {
  const read = () => pick(get());
  return useSyncExternalStore(subscribe, read, read);
}
