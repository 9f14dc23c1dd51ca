import { GET_MY_CART } from '@/graphql/mall/cart';
import { GET_ORDERS_NOTIFICATION } from '@/graphql/mall/notifications';
import type { Key } from '@/graphql/mall/tada';
import { store } from '@/store';
import { askShop, logFailure } from '../../model/requests';
import { showUnread } from '../../model/unread';

/** Gives the tabs their counts until their own screens have loaded. Nobody waits for it. */
export function loadBadges(userId: Key) {
  countCart(userId).catch(logFailure);
  countUnread(userId).catch(logFailure);
}

/** Unlike the cart itself, this leaves out whatever is sold on without stock. */
async function countCart(userId: Key) {
  const { getMyCart: cart } = await askShop(GET_MY_CART, { input: { userId } });
  if (!cart) return;
  const count = cart.parsed
    .flatMap(({ data }) => data)
    .filter(({ product }) => product.enabled === 1 && product.noOfStocks !== 0)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  store.dispatch({ type: 'ZARVIK_MALL_CART_COUNT', action: 'set', payload: count });
}

async function countUnread(userId: Key) {
  const { getOrdersNotification: notices } = await askShop(GET_ORDERS_NOTIFICATION, { input: { userId } });
  showUnread(notices);
}
