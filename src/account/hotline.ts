/** The support hotline: ten digits that start with the area code of Metro Manila. */
export const HOTLINE = process.env.EXPO_PUBLIC_HOTLINE ?? '0285550100';

/** As people here write a landline, such as "(02) 85-550-100". */
export function writtenHotline(digits = HOTLINE): string {
  return digits.replace(/^(\d{2})(\d{2})(\d{3})(\d{3})$/, '($1) $2-$3-$4');
}
