import { getItem } from '.';

/** What a stored entry may be: anything at all, until it has been looked at. */
type Unchecked<Entry> = { [Field in keyof Entry]?: unknown } | null | undefined;

/**
 * A list that the phone keeps as JSON. What isn't of the expected shape, be it junk or another release's, counts as not
 * there: a screen that trusted it would break at each start.
 */
export async function storedList<Entry>(key: string, isEntry: (entry: Unchecked<Entry>) => unknown): Promise<Entry[]> {
  try {
    const list: unknown = JSON.parse((await getItem(key)) ?? '[]');
    return Array.isArray(list) ? list.filter(isEntry) : [];
  } catch (fault) {
    console.warn('[Storage]', key, fault);
    return [];
  }
}
