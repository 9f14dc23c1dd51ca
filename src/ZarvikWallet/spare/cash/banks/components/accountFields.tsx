import { CustomTextInput } from '@/common/presets/wallet/fields';
import { typedAccountNumber } from '../model/savedAccounts';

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
}

/** A field that tells how much of its room is used. */
export function CountedField(field: CountedFieldProps) {
  return <CustomTextInput {...field} note={`${field.value.length}/${field.maxLength}`} />;
}

export function AccountNameField(field: Field) {
  return <CountedField label="Account Name" placeholder="Enter bank account name here" maxLength={30} {...field} />;
}

/** Without a `maxLength`, which would cut a pasted number before its dashes are taken out. */
export function AccountNumberField({ onChangeText, ...field }: Field) {
  return (
    <CustomTextInput
      label="Account Number"
      note={`${field.value.length}/19`}
      placeholder="Enter bank account number here"
      keyboardType="number-pad"
      onChangeText={(text) => onChangeText(typedAccountNumber(text))}
      {...field}
    />
  );
}
