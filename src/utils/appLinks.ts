import { getInitialUrl } from '@/platform/links';

interface Link {
  url: string;
}

/** The code at the end of a link, after its last "/". */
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

/** The code of the link that opened the app. */
export async function handleUniversalLinks(): Promise<string | undefined> {
  console.log('[Universal Link] OK');
  const url = await getInitialUrl();
  return url ? codeOf(url) : undefined;
}

/**
 * True after an account has used the code of the link that opened the app. The phone reports that link for as long as
 * the app runs. Without this, the next user who signs in would get the same code.
 */
let initialLinkUsed = false;

export const isInitialLinkUsed = () => initialLinkUsed;

export function markInitialLinkUsed() {
  initialLinkUsed = true;
}
