import { CustomTextInput, type CustomTextInputProps } from '@/common/kit/fields/CustomTextInput';

export interface FieldLook {
  /** What the field stands on. */
  on?: 'picture' | 'page';
  error?: CustomTextInputProps['errorMessage'];
}

export type FieldProps = Omit<CustomTextInputProps, keyof ReturnType<typeof lookOf>> & FieldLook;

/** A field of the account's forms, most of which stand on a picture. */
export function Field({ on, error, ...field }: FieldProps) {
  return <CustomTextInput {...field} {...lookOf({ on, error })} />;
}

export function lookOf({ on = 'picture', error }: FieldLook) {
  return {
    look: on === 'page' ? ('framed' as const) : ('white' as const),
    errorMessage: error,
    // Keeps the error apart from the button below, as the forms leave no space there.
    style: error !== undefined && { marginBottom: 12 },
  };
}
