const handlers = new Set<(url: string) => void>();
let early: string | null = null;

/** Hands an opened link to the app, or keeps it while the app is still starting; the newest one counts. */
export function deliverLink(url: string) {
  if (handlers.size === 0) early = url;
  for (const handler of [...handlers]) handler(url);
}

/** The link that came while the app was starting. It counts as the one that opened it. */
export const earlyLink = () => early;

export function onLink(handler: (url: string) => void): () => void {
  handlers.add(handler);
  return () => {
    handlers.delete(handler);
    // Android can close the app's screens and open them anew, by another link, while the code runs on.
    if (handlers.size === 0) early = null;
  };
}
