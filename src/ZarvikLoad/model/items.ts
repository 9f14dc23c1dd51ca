import type { LoadItem } from '@/graphql/billsload/load';
import { contains } from '@/utils/contains';

type Item = Pick<LoadItem, 'id' | 'name' | 'amount' | 'descriptions' | 'favorite'>;

export interface ItemLists<Row> {
  favorites: Row[];
  loads: Row[];
}

export function splitItems<Row extends Item>(items: Row[]): ItemLists<Row> {
  return { favorites: items.filter(({ favorite }) => favorite), loads: items.filter(({ favorite }) => !favorite) };
}

/** Sorts by name, with numbers by their value: "Surf 5" before "Surf 10". */
function byName(a: Item, b: Item): number {
  if (a.name === b.name) return a.amount - b.amount;
  return a.name.localeCompare(b.name, undefined, { numeric: true, sensitivity: 'base' });
}

/** Moves an item to the favorites or back. Changes nothing if a response has moved it already. */
export function withFavorite<Row extends Item>(lists: ItemLists<Row>, id: string, isFavorite: boolean): ItemLists<Row> {
  const [from, to] = isFavorite ? (['loads', 'favorites'] as const) : (['favorites', 'loads'] as const);
  const item = lists[from].find((each) => each.id === id);
  if (!item) return lists;
  const moved = { ...item, favorite: isFavorite ? { id: '', loadItemId: id } : null };
  return { ...lists, [from]: lists[from].filter((each) => each !== item), [to]: [...lists[to], moved].sort(byName) };
}

export function searchItems<Row extends Item>(items: Row[], search: string): Row[] {
  return items.filter(({ name, amount, descriptions }) =>
    [name, String(amount), descriptions ?? ''].some((text) => contains(text, search)),
  );
}

/** Joins the names as in "A, B and C". */
export function joinNames(items: { name: string }[]): string {
  const names = items.map(({ name }) => name);
  return [names.slice(0, -1).join(', '), names.at(-1)].filter(Boolean).join(' and ');
}
