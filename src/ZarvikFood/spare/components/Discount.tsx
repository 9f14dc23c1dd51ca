import { AmountRow } from '../../components/AmountRow';
import { php } from '../../model/money';

/** Where there is one. In centavos. */
export function Discount({ label, amount }: { label: string; amount: number }) {
  return amount > 0 ? <AmountRow label={label} amount={`-${php(amount)}`} look="discount" /> : null;
}
