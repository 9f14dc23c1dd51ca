import type { PaymentSettings } from '@/common/payment/types';
import { isShutOut } from '@/common/wallet/errorHandling';
import { balanceFor } from '@/common/wallet/presentWallet';
import { covers } from '@/common/wallet/useWalletBalance';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { GET_SHOP_STATUS } from '@/graphql/food/shops';
import type { RequestError } from '@/graphql/requestError';
import { readCart } from '../../model/cart';
import { earlierOrderTexts } from './earlierOrder';
import type { Draft } from './orderInput';
import { cartObjection, type FoodWalletPayer, isRefusal, ordering, type Placed, type Reserved } from './ordering';

/** How a press of "Place Order" has ended. */
export type Ending =
  | { kind: 'placed'; referenceNum: string }
  | { kind: 'closed'; shopname?: string }
  | { kind: 'codeLeft'; code: string }
  | { kind: 'told'; title?: string; message: string }
  | { kind: 'tooMany' | 'unavailable' | 'shortBalance' | 'unknown' };

export interface FoodOrder {
  draft: Draft;
  /** Missing until the wallet account has been read. */
  purse?: FoodWalletPayer;
  onEnd: (ending: Ending) => void;
}

export const foodPayment: PaymentSettings<FoodOrder, Reserved, Placed> = (order, { alert }) => {
  const { draft, purse, onEnd } = order;
  const { settings, tidyUp, userId, shopId } = ordering(draft, purse);

  function stop(ending: Ending) {
    onEnd(ending);
    return false;
  }

  async function check() {
    const [status, cart] = await Promise.all([
      // Where nobody can tell, the order itself is refused.
      client.request(GET_SHOP_STATUS, { input: { shopId } }).catch(() => undefined),
      readCart(userId),
    ]);
    const shop = status?.getShopStatus;
    if (status && shop?.status !== 'open') return stop({ kind: 'closed', shopname: shop?.shopname });
    const objection = cartObjection(draft.cart, cart);
    if (objection) return stop(objection);
    const { amount } = settings;
    const isShort = draft.byWallet && !covers(await balanceFor(amount, purse?.balance), amount);
    return isShort ? stop({ kind: 'shortBalance' }) : true;
  }

  function tell(error: RequestError) {
    if (isRefusal(error) || error.graphQLErrors.some(isShutOut)) onEnd({ kind: 'told', message: error.message });
    else onErrorAlert({ alert, error });
  }

  return {
    ...settings,
    check,
    closesProofBeforeCommit: true,
    onPaid: async (placed) => {
      // Before the cart is emptied: that closes the checkout, unless it knows that its order was placed.
      if (!placed.earlier) onEnd({ kind: 'placed', referenceNum: placed.referenceNum });
      await tidyUp(placed);
      if (placed.earlier) onEnd({ kind: 'told', ...earlierOrderTexts(placed, draft.cart) });
    },
    onReserveFailed: tell,
    onRefused: tell,
    onUnknown: () => onEnd({ kind: 'unknown' }),
  };
};
