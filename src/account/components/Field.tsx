import { CustomTextInput, type CustomTextInputProps } from '@/common/kit/fields/CustomTextInput';

export interface FieldProps extends Omit<CustomTextInputProps, 'look' | 'errorMessage' | 'style'> {
  /** What the field stands on. */
  on?: 'picture' | 'page';
  error?: CustomTextInputProps['errorMessage'];
}

/** A field of the account's forms, most of which stand on a picture. */
export function Field({ on = 'picture', error, ...field }: FieldProps) {
  return (
    <CustomTextInput
      {...field}
      look={on === 'page' ? 'framed' : 'white'}
      errorMessage={error}
      // The forms set no distance between a field and the button below its error.
      style={error !== undefined && { marginBottom: 12 }}
    />
  );
}
