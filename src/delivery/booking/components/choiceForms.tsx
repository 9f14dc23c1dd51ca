import { Keyboard } from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { PickerField } from '@/common/kit/fields/PickerField';
import { Chevron } from '@/delivery/components/Icon';
import type { Payer, PaymentMethod } from '../model/draft';
import { FOOD, OTHERS } from '../model/entryRules';
import { ChoiceSheet, type ChoiceSheetProps } from './Sheet';

interface ChoiceFieldProps {
  label: string;
  value: string;
  placeholder?: string;
  errorMessage?: string;
  onPress: () => void;
}

/** A field whose value is chosen in a sheet or on another screen. */
export function ChoiceField({ onPress, ...field }: ChoiceFieldProps) {
  const handlePress = useThrottle(() => {
    Keyboard.dismiss();
    onPress();
  }, 500);
  return <PickerField {...field} onPress={handlePress} icon={<Chevron />} />;
}

interface PaymentMethodFormProps {
  value: PaymentMethod;
  isBalanceTooLow: boolean;
  onPress: () => void;
}

export function PaymentMethodForm({ value, isBalanceTooLow, onPress }: PaymentMethodFormProps) {
  return (
    <ChoiceField
      label="Payment Method"
      value={value === 'CASH' ? 'Cash' : 'zarvikwallet'}
      errorMessage={isBalanceTooLow ? 'Insufficient balance.' : undefined}
      onPress={onPress}
    />
  );
}

export const payerName = (payer: Payer) => (payer === 'SENDER' ? 'Sender' : 'Recipient');

export function PaymentForm({ value, onPress }: { value: Payer; onPress: () => void }) {
  return <ChoiceField label="Collect Payment From" value={payerName(value)} onPress={onPress} />;
}

const PAYERS = [
  { label: 'Sender', value: 'SENDER' },
  { label: 'Recipient', value: 'RECIPIENT' },
] as const;

export function PaymentSheet(props: ChoiceSheetProps<Payer>) {
  return <ChoiceSheet title="Collect Payment From" height={141} choices={PAYERS} {...props} />;
}

interface ItemFormProps {
  value: string;
  otherItem: string;
  onOtherItemChange: (text: string) => void;
  onPress: () => void;
}

export function ItemForm({ value, otherItem, onOtherItemChange, onPress }: ItemFormProps) {
  return (
    <>
      <ChoiceField
        label="Item Description"
        placeholder="ex. Food, Document, Clothing etc."
        value={value}
        onPress={onPress}
      />
      {value === OTHERS && (
        <CustomTextInput placeholder="Describe your item." value={otherItem} onChangeText={onOtherItemChange} />
      )}
    </>
  );
}

const ITEMS = [FOOD, 'Document', 'Clothing', 'Large', OTHERS].map((item) => ({ label: item, value: item }));

export function ItemSheet({
  height = 290,
  ...props
}: ChoiceSheetProps<string> & { height?: number; hasDividers?: boolean }) {
  return <ChoiceSheet title="Item Description" height={height} choices={ITEMS} {...props} />;
}
