import { AmountRow } from '@/ZarvikFood/components/AmountRow';
import { php } from '@/ZarvikFood/model/money';

/** Shows a discount, if there is one. The amount is in centavos. */
export function Discount({ label, amount }: { label: string; amount: number }) {
  return amount > 0 ? <AmountRow label={label} amount={`-${php(amount)}`} variant="discount" /> : null;
}
