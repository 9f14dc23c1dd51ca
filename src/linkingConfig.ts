import { SHOP_ORIGIN } from './environment';

/**
 * The one kind of link that the navigator answers: a product of the shop. The navigator's own linking stays
 * off, since in a browser it would write passwords, codes and payment hashes into the address.
 */
export const linkingConfig = {
  prefixes: [SHOP_ORIGIN],
  path: /^\/products\/([^/?#]+)\/?(?:[?#].*)?$/,
};

/** The product that a link points to, as text; nothing for any other link. */
export function productOf(url: string | null): string | null {
  const prefix = linkingConfig.prefixes.find((each) => url?.startsWith(`${each}/`));
  const id = prefix && url?.slice(prefix.length).match(linkingConfig.path)?.[1];
  if (!id) return null;
  try {
    return decodeURIComponent(id);
  } catch {
    return null;
  }
}
