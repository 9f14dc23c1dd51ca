import { sent } from '.';

/**
 * Opens a web page in a new tab, and hands calls, messages and the like to the program that the person uses for
 * them. False for a text that is no address, and for one that would run as a script.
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
  sent.openedUrls.push(url);
  return true;
}

/** The part before the colon, with the colon; nothing for a text that is no address. */
export function protocolOf(url: string): string | undefined {
  try {
    return new URL(url).protocol;
  } catch {
    return undefined;
  }
}
