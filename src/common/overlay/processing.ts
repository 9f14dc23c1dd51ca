import { sharedValue } from '../hooks/sharedValue';

/**
 * The processing overlays that screens have asked for. The host at the root draws only the newest, above every
 * screen: also when the asking one is covered by another.
 */
export const processing = sharedValue<readonly { label: string }[]>([]);

/** Shows the overlay until the returned function is called. */
export function showProcessing(label: string): () => void {
  const request = { label };
  processing.set([...processing.get(), request]);
  return () => processing.set(processing.get().filter((other) => other !== request));
}
