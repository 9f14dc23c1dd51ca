import { useEffect } from 'react';
import { sharedValue } from '../hooks/sharedValue';

interface Processing {
  /** Nothing for a wait that has a cover of its own, or needs none. */
  label?: string;
  /** For what may take long, and ends well without anybody who waits. */
  leave?: () => void;
}

/**
 * The answers that somebody waits for. The host at the root draws only the newest overlay, above every screen: also when
 * the asking one is covered by another.
 */
export const processing = sharedValue<readonly Processing[]>([]);

/** Shows the overlay until the returned function is called. */
export function showProcessing(label?: string, leave?: () => void): () => void {
  const request = { label, leave };
  processing.set([...processing.get(), request]);
  return () => processing.set(processing.get().filter((other) => other !== request));
}

/** For a wait without the overlay: what a push or a link leads to opens after it. */
export function useWait(isWaiting = true) {
  useEffect(() => (isWaiting ? showProcessing() : undefined), [isWaiting]);
}
