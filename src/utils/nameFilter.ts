import { keepAlphanumeric } from './inputFilters';

/** For names of people and places: letters, digits and blanks only. */
export function alphanumericRegex(text: string): string {
  return keepAlphanumeric(text);
}
