import { withoutAccents } from './inputFilters';

/** Whether a search finds a text: anywhere in it, in capitals or not, and with its accents or without. */
export function contains(text: string, search: string): boolean {
  return plain(text).includes(plain(search.trim()));
}

const plain = (text: string) => withoutAccents(text).toLowerCase();
