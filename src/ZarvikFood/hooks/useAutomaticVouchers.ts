import type { GraphQLClient } from '@/graphql/client';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as food } from '@/graphql/clients';
import type { TemporaryCart } from '@/graphql/food/cart';
import { GET_AUTO_SHIPPING } from '@/graphql/food/vouchers';
import { useQuery } from '@/graphql/useRequest';
import { withinSession } from '@/utils/sessionLife';
import { pause } from '@/utils/waits';
import { autoShippingInput } from '../model/deliveryInputs';
import { takeAutomaticVouchers } from '../model/vouchers';

/** When a checkout asks once more for what it couldn't learn, in milliseconds. */
export const ASK_AGAIN = 3000;

const NONE = { getAutoShipping: { success: false, voucher: null, promotion: null } };

/** A discount is worth a second try, but no order waits for a service that can't tell. */
const client: Pick<GraphQLClient, 'request' | 'cached'> = {
  request: (...question) =>
    food
      .request(...question)
      .catch(() => withinSession(pause(ASK_AGAIN)).then(() => food.request(...question)))
      .catch((fault) => {
        console.log('getAutoShipping', fault);
        return NONE as never;
      }),
  cached: () => undefined,
};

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
  const { data, loading, refetch } = useQuery(GET_AUTO_SHIPPING, {
    client,
    skip: fee === undefined,
    rereads: true,
    variables: { input: autoShippingInput(cart.items, { subtotal: cart.totalAmount, fee: fee ?? 0, paymentMethod }) },
    onCompleted({ getAutoShipping }) {
      takeAutomaticVouchers(getAutoShipping, cart.items);
      onTaken?.();
    },
  });
  return { answer: data?.getAutoShipping, isKnown: data !== undefined && !loading, loading, refetch };
}
