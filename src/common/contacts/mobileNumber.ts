/** Blanks, brackets and the other marks of a keyboard, but for "@" and the backslash. */
const BLANKS_AND_MARKS = /[\s!-/:-?[\]-`{-~]/g;

function localForm(number: string, otherwise: (plain: string) => string): string {
  const plain = number.replace(BLANKS_AND_MARKS, '');
  if (plain.startsWith('63')) return `0${plain.slice(2)}`;
  return plain.startsWith('09') ? plain : otherwise(plain);
}

/** An address book's number the way people dial it at home: "09" and nine digits. */
export function localNumber(number: string): string {
  return localForm(number, (plain) => `09${plain.slice(-9)}`);
}

/** The same for a number that gets money: a landline or a foreign number stays what it is, for its field to refuse. */
export function recipientNumber(number: string): string {
  return localForm(number, (plain) => {
    if (plain.length <= 9) return `09${plain}`;
    return /^9\d{9}$/.test(plain) ? `0${plain}` : plain;
  });
}

/** The ten digits that follow "+63"; nothing for a number that isn't a mobile number of this country. */
export function nationalNumber(number: string): string | undefined {
  const plain = number.replace(/[\s()]/g, '');
  if (plain.length === 10) return plain;
  if (plain.length === 11 && plain.startsWith('0')) return plain.slice(1);
  if (plain.length === 13 && plain.startsWith('+63')) return plain.slice(3);
}
