import { useEffect, useEffectEvent, useState } from 'react';
import { merge } from '@/common/hooks/sharedValue';
import type { TemporaryCart } from '@/graphql/food/cart';
import { checkoutEntries } from '../../model/checkoutEntries';
import { dishVouchers, renewDishVouchers } from '../model/voucherEntry';

/**
 * What a voucher takes off a dish depends on how many there are: with other dishes in the cart, each is asked for again.
 * Says whether that is under way. `tell` hears what stands against one.
 */
export function useDishVouchers(cart: TemporaryCart, byWallet: boolean, tell: (message: string) => void): boolean {
  const dishes = JSON.stringify(cart.items.map(({ productid, quantity }) => [productid, quantity]));
  const [asked, setAsked] = useState<string>();

  const renew = useEffectEvent(async () => {
    const former = checkoutEntries.get().dishes;
    if (former === dishes) return;
    merge(checkoutEntries, { dishes });
    if (former === undefined || dishVouchers().length === 0) return;
    setAsked(dishes);
    const objection = await renewDishVouchers(cart, byWallet);
    if (objection) tell(objection);
    setAsked((latest) => (latest === dishes ? undefined : latest));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the dishes are others
  useEffect(() => void renew(), [dishes]);

  return asked !== undefined;
}
