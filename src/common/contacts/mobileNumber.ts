/** Blanks, brackets and the other marks of a keyboard, but for "@" and the backslash. */
const BLANKS_AND_MARKS = /[\s!-/:-?[\]-`{-~]/g;

/**
 * A number the way people dial it at home: "09" and nine digits. A landline or a foreign number stays what it is,
 * for its field to refuse.
 */
export function localNumber(number: string): string {
  const plain = number.replace(BLANKS_AND_MARKS, '');
  if (plain.startsWith('63')) return `0${plain.slice(2)}`;
  if (plain.startsWith('09')) return plain;
  if (plain.length <= 9) return `09${plain}`;
  return /^9\d{9}$/.test(plain) ? `0${plain}` : plain;
}

/** As the services write the ten digits of a field. */
export const internationalNumber = (digits: string) => `+63${digits}`;

/** The way back: "+639171234567" as "9171234567". */
export const withoutCountryCode = (number: string) => number.replace('+63', '');

/** "+639171234567" as "09171234567". */
export const withLeadingZero = (number: string) => number.replace('+63', '0');

/** "+639171234567" as "+63917****567". */
export function maskedMobileNo(mobile: string): string {
  return Array.from(mobile, (character, index) => (index >= 6 && index <= 9 ? '*' : character)).join('');
}

/** The ten digits that follow "+63"; nothing for a number that isn't a mobile number of this country. */
export function nationalNumber(number: string): string | undefined {
  const plain = number.replace(/[\s()]/g, '');
  if (plain.length === 10) return plain;
  if (plain.length === 11 && plain.startsWith('0')) return plain.slice(1);
  if (plain.length === 13 && plain.startsWith('+63')) return plain.slice(3);
}
