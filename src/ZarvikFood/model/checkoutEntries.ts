import { merge, sharedValue } from '@/common/hooks/sharedValue';
import { heldVouchers, holdVouchers, isAutomatic } from './vouchers';

export type ServiceType = 'Delivery' | 'Pick-up';
export type PaymentMethod = 'cash' | 'zarvikwallet';

interface CheckoutEntries {
  serviceType: ServiceType;
  method: PaymentMethod;
  note: string;
  /** Of a voucher, as long as it is only typed. */
  code: string;
  /** What the vouchers for a dish were last worked out for. */
  dishes?: string;
  /** The ids of the lines that the cart had then. */
  lines?: number[];
}

const NOTHING: CheckoutEntries = { serviceType: 'Delivery', method: 'cash', note: '', code: '' };

/** They belong to the cart and not to its page: whoever leaves for one more dish finds them again. */
export const checkoutEntries = sharedValue(NOTHING);

/** Once the cart is ordered. */
export function forgetCheckout() {
  checkoutEntries.set(NOTHING);
  // The others are asked for with each cart.
  holdVouchers(heldVouchers().filter(isAutomatic));
}

/** A cart with none of the former lines is another one, wherever and however that was emptied: it begins without entries. */
export function beginCheckout(lines: readonly { id: number }[]) {
  const former = checkoutEntries.get().lines;
  if (former && !lines.some(({ id }) => former.includes(id))) forgetCheckout();
  merge(checkoutEntries, { lines: lines.map(({ id }) => id) });
}
