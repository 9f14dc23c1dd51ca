/** "Peña" as "Pena", for services that take A to Z only. */
export const withoutAccents = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '');

/**
 * Words without what a service refuses. Where only that stood between two of them, a blank keeps them apart. Two blanks
 * in the middle stay: the next word is typed between them.
 */
export function keepWords(text: string, refused: RegExp): string {
  const marks = new RegExp(` *(${refused.source} *)+`, refused.flags);
  return text.replace(marks, ' ').replace(/ +$/, ' ').trimStart();
}

/** For names and notes that may hold A to Z, digits, blanks and `marks` only. */
export function plainWords(text: string, marks = ''): string {
  const letters = withoutAccents(text).replace(/['’]/g, '');
  return keepWords(letters, new RegExp(`[^A-Za-z0-9 ${marks}]`, 'g'));
}

/** For reference and account numbers, which come with marks. They close up where others are taken out. */
export function alphanumericRegex(text: string): string {
  return withoutAccents(text).replace(/[^A-Za-z0-9 \-,+.]/g, '');
}

export function numericRegex(text: string): string {
  return text.replace(/[^0-9]/g, '');
}

/** A text that is too long changes nothing: cut short, an account number would be somebody else's. */
export function unlessTooLong(text: string, max: number, before: string): string {
  return text.length > Math.max(max, before.length) ? before : text;
}

/** Takes back the last character of a text that has grown too long. */
export function maxLengthRegex(text: string, max: number): string {
  return text.length <= max ? text : text.slice(0, -1);
}
