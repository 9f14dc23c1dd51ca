import { sharedValue } from '../hooks/sharedValue';

interface Processing {
  label: string;
  /** For what may take long, and ends well without anybody who waits. */
  leave?: () => void;
}

/**
 * The processing overlays that screens have asked for. The host at the root draws only the newest, above every
 * screen: also when the asking one is covered by another.
 */
export const processing = sharedValue<readonly Processing[]>([]);

/** Shows the overlay until the returned function is called. */
export function showProcessing(label: string, leave?: () => void): () => void {
  const request = { label, leave };
  processing.set([...processing.get(), request]);
  return () => processing.set(processing.get().filter((other) => other !== request));
}
