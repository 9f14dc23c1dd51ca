export const slug = (name: string) => name.toLowerCase().replace(/\W+/g, '-');

export const picture = (kind: string, name: string) => `/pictures/food/${kind}-${slug(name)}.png`;

export const contains = (text: string, words: string) => text.toLowerCase().includes(words.trim().toLowerCase());

/** Pages count from 0; the one after the last is empty. */
export function pageOf<Row>(rows: readonly Row[], page = 0, size = 10): Row[] {
  return rows.slice(page * size, (page + 1) * size);
}
