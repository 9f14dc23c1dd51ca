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

/** Takes back the last character of a text that has grown too long. */
export function maxLengthRegex(text: string, max: number): string {
  return text.length <= max ? text : text.slice(0, -1);
}

/** What an amount field holds after a change; undefined when the change is dropped. */
export function typedAmount(text: string, maxLength = 9): string | undefined {
  const amount = text.replace(/[^0-9.]/g, '');
  if (amount.length > maxLength || !/^\d*(\.\d{0,2})?$/.test(amount)) return undefined;
  return amount.startsWith('.') ? '0.' : amount;
}
