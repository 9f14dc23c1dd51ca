import { useEffect, useSyncExternalStore } from 'react';

/** The ids of the sheets that are open. */
let shown: ReadonlySet<string> = new Set();
const listeners = new Set<() => void>();

function change(id: string, open: boolean) {
  if (shown.has(id) === open) return;
  const next = new Set(shown);
  if (open) next.add(id);
  else next.delete(id);
  shown = next;
  for (const listener of listeners) listener();
}

export const showSheet = (id: string) => change(id, true);
export const hideSheet = (id: string) => change(id, false);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the sheet is open. It closes with the screen that it belongs to. */
export function useSheetShown(id: string): boolean {
  useEffect(() => () => hideSheet(id), [id]);
  const isShown = () => shown.has(id);
  return useSyncExternalStore(subscribe, isShown, isShown);
}
