import { plainApostrophes, withoutAccents } from './inputFilters';

/** Whether a text contains the searched one. Ignores capitals, accents and the form of apostrophes. */
export function contains(text: string, search: string): boolean {
  return normalize(text).includes(normalize(search.trim()));
}

const normalize = (text: string) => plainApostrophes(withoutAccents(text)).toLowerCase();
