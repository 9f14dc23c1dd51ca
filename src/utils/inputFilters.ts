/** What a text field keeps of the typed text: letters and digits without accents, blanks, and `marks`. */
export function keepAlphanumeric(text: string, marks = ''): string {
  return Array.from(text)
    .filter((character) => /[A-Za-z0-9 ]/.test(character) || marks.includes(character))
    .join('');
}

/** For reference and account numbers, which come with marks. Names have their own filter in `nameFilter`. */
export function alphanumericRegex(text: string): string {
  return keepAlphanumeric(text, '-,+.');
}

export function numericRegex(text: string): string {
  return text.replace(/[^0-9]/g, '');
}

/** The digits that follow "+63". A whole number that was pasted brings along what the field already shows in front. */
export function mobileDigits(text: string): string {
  const digits = numericRegex(text);
  return digits.length > 10 ? digits.replace(/^(0|63)/, '') : digits;
}

/** Takes back the last character of a text that has grown too long. */
export function maxLengthRegex(text: string, max: number): string {
  return text.length <= max ? text : text.slice(0, -1);
}
