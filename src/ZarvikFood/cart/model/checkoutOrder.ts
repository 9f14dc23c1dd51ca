import type { TemporaryCart } from '@/graphql/food/cart';
import type { FoodVoucher, ShippingFee } from '@/graphql/food/vouchers';
import type { ZarvikFoodState } from '@/store/zarvikFood';

export type Customer = Pick<ZarvikFoodState, 'customerInfo' | 'customerFranchisee' | 'location' | 'receiver'>;

/** The order as the checkout shows it. "Place Order" sends it. */
export interface CheckoutOrder {
  cart: TemporaryCart;
  /** Only those that apply to this order (see `applicableVouchers`). */
  vouchers: readonly FoodVoucher[];
  isDelivery: boolean;
  /** The `price` is in pesos, and 0 for a pick-up. It is missing until it has loaded. */
  shippingFee: Partial<ShippingFee>;
  byWallet: boolean;
  note: string;
  customer: Customer;
}
