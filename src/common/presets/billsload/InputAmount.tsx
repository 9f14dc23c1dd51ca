import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { currencyCode, numberFormat } from '@/utils/amounts';

interface InputAmountProps {
  amount?: string | number;
  /** Gets whatever is typed: the form filters it. */
  changeAmount: (text: string) => void;
  /** Only turns the frame red; the form shows the words. */
  errorMessage?: string;
  currency?: string;
  onBlur?: () => void;
}

export function InputAmount({
  amount = 0,
  changeAmount,
  errorMessage,
  currency = currencyCode,
  onBlur,
}: InputAmountProps) {
  return (
    <CustomTextInput
      accessibilityLabel="Amount"
      prefix={currency}
      keyboardType="decimal-pad"
      value={String(amount)}
      cover={amount ? numberFormat(amount) : undefined}
      wrong={Boolean(errorMessage)}
      onChangeText={changeAmount}
      onBlur={onBlur}
    />
  );
}
