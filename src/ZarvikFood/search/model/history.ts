const MOST = 5;

/** The newest comes first; one that is there already keeps its place. */
export function withShop<Shop extends { id: string }>(history: Shop[], shop: Shop): Shop[] {
  return history.some(({ id }) => id === shop.id) ? history : [shop, ...history].slice(0, MOST);
}
