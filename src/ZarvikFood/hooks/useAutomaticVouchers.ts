import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import type { TemporaryCart } from '@/graphql/food/cart';
import { GET_AUTO_SHIPPING } from '@/graphql/food/vouchers';
import { useQuery } from '@/graphql/useRequest';
import { autoShippingInput } from '../model/deliveryInputs';
import { takeAutomaticVouchers } from '../model/vouchers';

/** Without these vouchers nobody knows what an order costs: a checkout asks until there is an answer, so often. */
export const ASK_AGAIN = 3000;

/**
 * Holds the vouchers that the service grants by itself. They are asked for with each other cart, fee (in pesos) and
 * payment method, and on each return to the screen.
 */
export function useAutomaticVouchers(
  cart: TemporaryCart,
  fee: number | undefined,
  paymentMethod: string,
  onTaken?: () => void,
) {
  const { data, loading, error, refetch } = useQuery(GET_AUTO_SHIPPING, {
    client,
    skip: fee === undefined,
    rereads: true,
    variables: { input: autoShippingInput(cart.items, { subtotal: cart.totalAmount, fee: fee ?? 0, paymentMethod }) },
    onCompleted({ getAutoShipping }) {
      takeAutomaticVouchers(getAutoShipping, cart.items);
      onTaken?.();
    },
    onError: (fault) => console.log('getAutoShipping', fault),
  });
  return { answer: data?.getAutoShipping, isKnown: data !== undefined && !loading && !error, loading, error, refetch };
}
