import { mobileDigits } from '@/utils/inputFilters';
import { Field, type FieldProps } from './Field';

/** The digits of a mobile number behind the country code. */
export const MOBILE_LENGTH = 10;

/** Takes the ten digits that follow "+63". People are used to a leading 0, so a first one is dropped. */
export function MobileField({ onChangeText, ...props }: FieldProps) {
  function change(text: string) {
    const digits = mobileDigits(text);
    if (digits.length <= MOBILE_LENGTH) onChangeText?.(digits === '0' ? '' : digits);
  }
  return <Field keyboardType="number-pad" autoComplete="tel-national" {...props} onChangeText={change} prefix="+63" />;
}
