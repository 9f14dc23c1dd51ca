import type { TemporaryCartItem } from '@/graphql/food/cart';
import { store } from '@/store';
import type { FoodLocation } from '@/store/zarvikFood';
import { manilaNow } from '@/utils/manilaTime';
import { parseAmountComputation } from './vouchers';

/** What a delivery is priced by. Any line of the cart names the restaurant. */
export function shippingFeeInput(line: TemporaryCartItem, location: Partial<FoodLocation>) {
  return {
    shopid: line.shopid,
    // Year, day and year again: the service expects it so.
    date_today: manilaNow().format('YYYY-DD-YYYY'),
    origin_lat: location.latitude,
    origin_lng: location.longitude,
    des_lat: line.shopLatitude,
    des_lng: line.shopLongitude,
  };
}

/** What the service grants its own vouchers by. There must be a line; the amounts are in pesos. */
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
