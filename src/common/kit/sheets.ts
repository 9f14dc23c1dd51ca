import { useEffect } from 'react';
import { sharedValue, useShared } from '../hooks/sharedValue';

/** The ids of the sheets that are open. */
const shown = sharedValue<readonly string[]>([]);

export function showSheet(id: string) {
  if (!shown.get().includes(id)) shown.set([...shown.get(), id]);
}

export function hideSheet(id: string) {
  if (shown.get().includes(id)) shown.set(shown.get().filter((other) => other !== id));
}

/** Whether the sheet is open. It closes with the screen that it belongs to. */
export function useSheetShown(id: string): boolean {
  useEffect(() => () => hideSheet(id), [id]);
  return useShared(shown).includes(id);
}
