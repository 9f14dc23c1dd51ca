import type { GraphQLClient } from '@/graphql/client';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { DELETE_SHOP_TEMPORARY_CART } from '@/graphql/food/cart';
import { mayBeDone } from '@/graphql/requestError';
import { getItem, removeItem, setItem } from '@/platform/storage';
import { atSignOut } from '@/utils/sessionLife';

/** Whose cart was ordered last, and its restaurant, until the service has emptied it. */
const KEY = 'ORDERED_CART';

let emptying: Promise<void> | undefined;
// What is under way then never ends.
atSignOut(() => {
  emptying = undefined;
});

async function emptyOrdered() {
  const [userid, shopid] = (await getItem(KEY))?.split(' ') ?? [];
  if (!userid || !Number(shopid)) return;
  try {
    await client.request(DELETE_SHOP_TEMPORARY_CART, { input: { userid, shopid: Number(shopid), branchid: 0 } });
  } catch (fault) {
    if (mayBeDone(fault)) throw fault;
  }
  await removeItem(KEY);
}

function emptyOnce(): Promise<void> {
  emptying ??= emptyOrdered().finally(() => {
    emptying = undefined;
  });
  return emptying;
}

/** For an order that stands, whatever becomes of its cart: only the next look into the cart waits until it is empty. */
export async function emptyOrderedCart(userid: string, shopid: number) {
  await setItem(KEY, `${userid} ${shopid}`);
  emptyOnce().catch(() => {});
}

/** Whatever looks into the cart asks by this client: nobody finds a meal there that was ordered already. */
export const CART_CLIENT: Pick<GraphQLClient, 'request' | 'cached'> = {
  async request(...question) {
    // What it waits for may be the order's own request, on a line that was bad then.
    await emptyOnce().catch(emptyOnce);
    return client.request(...question);
  },
  cached: (...question) => client.cached(...question),
};
