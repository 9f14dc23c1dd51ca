import { CustomTextInput } from '@/common/presets/wallet/fields';
import { unlessTooLong } from '@/utils/inputFilters';

interface Field {
  value: string;
  errorMessage?: string;
  onChangeText: (text: string) => void;
}

interface CountedFieldProps extends Field {
  label: string;
  placeholder: string;
  maxLength: number;
  multiline?: boolean;
  keyboardType?: 'number-pad';
  /** Takes out what can't be part of the text, before it is measured. */
  filter?: (text: string) => string;
}

/** A field that tells how much of its room is used. */
export function CountedField({ maxLength, filter = (text) => text, onChangeText, ...field }: CountedFieldProps) {
  return (
    <CustomTextInput
      {...field}
      note={`${field.value.length}/${maxLength}`}
      onChangeText={(text) => onChangeText(unlessTooLong(filter(text), maxLength, field.value))}
    />
  );
}

export function AccountNameField(field: Field) {
  return <CountedField label="Account Name" placeholder="Enter bank account name here" maxLength={30} {...field} />;
}

export function AccountNumberField(field: Field) {
  return (
    <CountedField
      label="Account Number"
      placeholder="Enter bank account number here"
      keyboardType="number-pad"
      maxLength={19}
      filter={(text) => text.replace(/[^A-Za-z0-9]/g, '')}
      {...field}
    />
  );
}
