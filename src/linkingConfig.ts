import { SHOP_ORIGIN } from './environment';

/**
 * The one kind of link that the navigator answers: a product of the shop. The navigator's own linking stays
 * off, since in a browser it would write passwords, codes and payment hashes into the address.
 */
export const linkingConfig = {
  prefixes: [SHOP_ORIGIN],
  path: 'products/:Id',
} as const;

/** The product that a link points to, as text; nothing for any other link. */
export function productOf(url: string | null): string | null {
  const prefix = linkingConfig.prefixes.find((each) => url?.startsWith(`${each}/`));
  if (!url || !prefix) return null;
  const [, id] = url.slice(prefix.length).match(/^\/products\/([^/?#]+)\/?(?:[?#].*)?$/) ?? [];
  return id ? decodeURIComponent(id) : null;
}
