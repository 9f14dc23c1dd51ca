import { HOTLINE } from '@/environment';

/** As people here write a landline, such as "(02) 85-550-100". */
export function writtenHotline(digits = HOTLINE): string {
  return digits.replace(/^(\d{2})(\d{2})(\d{3})(\d{3})$/, '($1) $2-$3-$4');
}
