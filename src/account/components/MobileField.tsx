import { MobileNumberInput, type MobileNumberInputProps } from '@/common/kit/fields/numberInputs';
import { type FieldLook, lookOf } from './Field';

/** The number by which somebody signs in. */
export function MobileField({ on, error, ...field }: MobileNumberInputProps & FieldLook) {
  return (
    <MobileNumberInput
      autoComplete="tel-national"
      // For iPhones, which don't know "tel-national".
      textContentType="telephoneNumber"
      {...field}
      {...lookOf({ on, error })}
    />
  );
}
