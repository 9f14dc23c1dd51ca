import { outgoing } from '.';

/**
 * Opens a web page in a new tab, and other URLs, such as calls and messages, in the user's program for them. Returns
 * false for an invalid URL, and for one that would run as a script.
 */
export function openOutside(url: string): boolean {
  const protocol = protocolOf(url);
  if (!protocol || protocol === 'javascript:') return false;
  const link = document.createElement('a');
  link.href = url;
  if (/^https?:$/.test(protocol)) {
    link.target = '_blank';
    link.rel = 'noopener';
  }
  link.click();
  outgoing.openedUrls.push(url);
  return true;
}

/** The scheme with its colon, or `undefined` for an invalid URL. */
export function protocolOf(url: string): string | undefined {
  try {
    return new URL(url).protocol;
  } catch {
    return undefined;
  }
}
