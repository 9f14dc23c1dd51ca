import type { FoodProduct } from '@/graphql/food/products';

/** The service sends some distances with their unit and some without. */
export function distanceText(distance: string | null | undefined, unit = 'km'): string | undefined {
  if (!distance) return undefined;
  return distance.includes('KM') ? distance : `${distance} ${unit}`;
}

export function pickupText(allowPickup: boolean): string {
  return allowPickup ? 'Available for pick-up and delivery' : 'Available for delivery only';
}

/** Counts the lines, not the pieces. */
export const itemCountText = (lines: number) => `${lines} ${lines > 1 ? 'items' : 'item'}`;

/** A reseller's discount on a dish, as "10%" or in pesos. Undefined if there is no price for resellers. */
export function resellerRate(discount: FoodProduct['resellerDiscount'] | undefined): string | undefined {
  if (!discount || !(discount.referralShopRate > 0)) return undefined;
  const { discRatetype, referralDiscount } = discount;
  return discRatetype === 'p' ? `${Number((referralDiscount * 100).toFixed(4))}%` : String(referralDiscount);
}
