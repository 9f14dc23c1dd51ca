import { plainWords } from './inputFilters';

/** For names of people and places: letters, digits and blanks only. */
export function alphanumericRegex(text: string): string {
  return plainWords(text);
}
