import type { TemporaryCartItem } from '@/graphql/food/cart';
import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { manilaNow } from '@/utils/manilaTime';
import { parseAmountComputation } from './vouchers';

/** The input for the delivery fee. `line` can be any line of the cart, because all are from the same restaurant. */
export function shippingFeeInput(line: TemporaryCartItem, location: Partial<FoodLocation>) {
  return {
    shopid: line.shopid,
    // The service expects the year, the day and the year again.
    date_today: manilaNow().format('YYYY-DD-YYYY'),
    // The service expects the customer's location as the origin, and the restaurant's as the destination.
    origin_lat: location.latitude,
    origin_lng: location.longitude,
    des_lat: line.shopLatitude,
    des_lng: line.shopLongitude,
  };
}

/** The input for the automatic vouchers. `lines` must not be empty. The amounts are in pesos. */
export function autoShippingInput(
  lines: readonly TemporaryCartItem[],
  { subtotal, fee, paymentMethod }: { subtotal: number; fee: number; paymentMethod: string },
) {
  const { shopid, shopRegion, companyId } = lines[0]!;
  return {
    region: shopRegion,
    email: store.getState().zarvikFood.customerInfo.email,
    subtotal: [{ shopid, subtotal }],
    cartItems: [{ shopid, shippingfee: fee }],
    brandId: companyId,
    paymentMethod: paymentMethod === 'COD' ? 'CASH' : paymentMethod.toUpperCase(),
    orders: parseAmountComputation(lines),
  };
}
