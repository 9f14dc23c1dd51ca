const handlers = new Set<(url: string) => void>();
let startupLink: string | null = null;

/** Passes an opened link to the app's handlers. If there are none yet, the latest link is kept for `getStartupLink`. */
export function deliverLink(url: string) {
  if (handlers.size === 0) startupLink = url;
  for (const handler of [...handlers]) handler(url);
}

/** The link that was opened while the app was starting. It counts as the one that opened the app. */
export const getStartupLink = () => startupLink;

export function onLink(handler: (url: string) => void): () => void {
  handlers.add(handler);
  return () => {
    handlers.delete(handler);
    // Android can close all screens while the code keeps running. The next link then opens them again.
    if (handlers.size === 0) startupLink = null;
  };
}
