import { sharedValue } from '@/common/hooks/sharedValue';
import { holdVouchers } from './vouchers';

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
}

const NOTHING: CheckoutEntries = { serviceType: 'Delivery', method: 'cash', note: '', code: '' };

/** They belong to the cart and not to its page: whoever leaves for one more dish finds them again. */
export const checkoutEntries = sharedValue(NOTHING);

/** Once the cart is ordered or given up. */
export function forgetCheckout() {
  checkoutEntries.set(NOTHING);
  holdVouchers([]);
}
