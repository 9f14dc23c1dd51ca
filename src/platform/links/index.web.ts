import { launchData, onDevice } from '../browserDevice';
import { openOutside } from '../browserDevice/openOutside';
import { deliverLink, getStartupLink, onLink } from './openedLink';
import type { DynamicLink } from './types';

export type { DynamicLink } from './types';

export function listenForLinks() {
  onDevice('link', deliverLink);
}

/** The page's own URL is never a link to the app: only `zarvikDevice` delivers links. */
export async function getInitialUrl(): Promise<string | null> {
  return getStartupLink() ?? launchData.link ?? null;
}

export function onUrl(handler: (link: { url: string }) => void): () => void {
  return onLink((url) => handler({ url }));
}

export async function getInitialDynamicLink(): Promise<DynamicLink | null> {
  return launchData.dynamicLink ? { url: launchData.dynamicLink } : null;
}

export function onDynamicLink(handler: (link: DynamicLink) => void): () => void {
  return onDevice('dynamicLink', (url) => handler({ url }));
}

export async function openUrl(url: string): Promise<boolean> {
  return openOutside(url);
}
