/** A name of twenty characters already gets the dots. */
export function promotionTitle(name?: string | null): string {
  return name && name.length >= 20 ? `${name.slice(0, 20)}...` : (name ?? '');
}
