import { getInitialUrl } from '@/platform/links';

interface Link {
  url: string;
}

/** The code that a link ends in: what stands behind its last "/". */
function codeOf(url: string): string {
  return url.slice(url.lastIndexOf('/') + 1);
}

export function handleDynamicLinks(link?: Link | null): string | undefined {
  console.log('[Dynamic Link] OK');
  return link ? codeOf(link.url) : undefined;
}

export function handleSubscriptionLinking(link?: Link | null): string | undefined {
  console.log('[Subscription Link] OK');
  return link ? codeOf(link.url) : undefined;
}

/** The code of the link that started the app. */
export async function handleUniversalLinks(): Promise<string | undefined> {
  console.log('[Universal Link] OK');
  const url = await getInitialUrl();
  return url ? codeOf(url) : undefined;
}

/** The phone names the link that started the app for as long as the app runs, whoever signs in. */
let openingLinkUsed = false;

export const isOpeningLinkUsed = () => openingLinkUsed;

/** Its code has gone to an account, and goes to no other. */
export function markOpeningLinkUsed() {
  openingLinkUsed = true;
}
