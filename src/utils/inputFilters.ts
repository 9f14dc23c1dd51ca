/** "Peña" as "Pena", for services that take A to Z only. */
export const withoutAccents = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '');

/**
 * Words without what a service refuses. Where only that stood between two of them, a blank keeps them apart. A slash or
 * full stop behind a digit stays: "1/2 kg" isn't "1 2 kg".
 */
export function keepWords(text: string, refused: RegExp): string {
  const marks = new RegExp(` *((?!(?<=\\d)[/.])${refused.source} *)+`, refused.flags);
  return text.replace(marks, ' ').replace(/ +$/, ' ').trimStart();
}

/** The same for names and notes that may hold A to Z, digits, blanks and `marks` only. */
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

/**
 * What a field holds after a change, by its filter. What stands behind the caret was filtered before and stays: a mark
 * between two words then makes room for another one, and a word that is being replaced keeps its blank.
 */
export function keepTyped(text: string, before: string, filter: (text: string) => string): string {
  const end = text.length - sameEnd(text, before);
  const kept = filter(text.slice(0, end)) + text.slice(end);
  // After the mark comes the blank that parts the words by itself.
  return kept.replace(/ {3,}/g, '  ');
}

/** What the last change put into a text; empty when it only took something out. */
export function addedText(text: string, before: string): string {
  let start = 0;
  while (start < text.length && text[start] === before[start]) start++;
  const [added, replaced] = [text.slice(start), before.slice(start)];
  return added.slice(0, added.length - sameEnd(added, replaced));
}

function sameEnd(text: string, before: string): number {
  const most = Math.min(text.length, before.length);
  let same = 0;
  while (same < most && text.at(-1 - same) === before.at(-1 - same)) same++;
  return same;
}

/** Takes back the last character of a text that has grown too long. */
export function maxLengthRegex(text: string, max: number): string {
  return text.length <= max ? text : text.slice(0, -1);
}
