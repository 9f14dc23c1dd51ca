import { GET_BUY_AGAIN } from '@/graphql/mall/orders';
import type { Key } from '@/graphql/mall/tada';
import { putInCart } from './cartRow';
import { readCustomer } from './customer';
import { askShop, logFailure } from './requests';
import { SOMETHING_WENT_WRONG } from './rest';

export interface PastOrder {
  orders: { shopId: Key; items: readonly unknown[] };
}

/**
 * Puts an order's products into the cart. `added` has the ids of the added products if the cart should open. It should
 * also open for products that were there already. `failure` is the message about a product that couldn't be added.
 */
export async function buyAgain({ orders: { shopId, items } }: PastOrder): Promise<{ added?: Key[]; failure?: string }> {
  const answer = await askShop(GET_BUY_AGAIN, { input: { items } }).catch(logFailure);
  if (!answer?.getBuyAgain || !(await readCustomer())) return { failure: SOMETHING_WENT_WRONG };
  const { toaddItems, toupdateItems, invalidItems } = answer.getBuyAgain;
  const results = await Promise.all(
    (toaddItems ?? []).map(async ({ userid, branchid, productid, quantity }) => {
      return { productid, failure: await putInCart({ userid, shopid: shopId, branchid, productid, quantity }) };
    }),
  );
  const added = results.filter(({ failure }) => !failure).map(({ productid }) => productid);
  const isInCart = added.length > 0 || Boolean(toupdateItems?.length);
  return {
    added: isInCart ? added : undefined,
    failure:
      results.find(({ failure }) => failure)?.failure ??
      (invalidItems?.length || !isInCart ? 'Out of Stock' : undefined),
  };
}
