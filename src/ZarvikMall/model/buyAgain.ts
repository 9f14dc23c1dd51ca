import { GET_BUY_AGAIN } from '@/graphql/mall/orders';
import type { Key } from '@/graphql/mall/tada';
import { readCustomer } from './customer';
import { askShop, logFailure } from './requests';
import { ApiCall } from './rest';

export interface PastOrder {
  orders: { shopId: Key; items: readonly unknown[] };
}

/** Puts an order's products into the cart. Gives their ids when the cart is to open with them. */
export async function buyAgain({ orders: { shopId, items } }: PastOrder): Promise<Key[] | undefined> {
  const answer = (await askShop(GET_BUY_AGAIN, { input: { items } }).catch(logFailure))?.getBuyAgain;
  if (!answer?.toaddItems?.length || !(await readCustomer())) return undefined;
  await Promise.all(
    answer.toaddItems.map(({ userid, branchid, productid, quantity }) =>
      ApiCall('insert_cart', { userid, shopid: shopId, branchid, productid, quantity }, true),
    ),
  );
  return answer.toupdateItems?.length ? undefined : answer.toaddItems.map(({ productid }) => productid);
}
