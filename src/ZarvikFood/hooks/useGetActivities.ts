import { GET_ORDER_TRANSACTIONS } from '@/graphql/food/orders';
import { useFoodPages } from './useFoodPages';
import { useFoodUserId } from './useFoodStore';

/** The person's orders in these states, such as "p, po, rp, f". `limit` is the number of orders on a page. */
export function useGetActivities(orderStatus: string, limit: number) {
  const userId = useFoodUserId();
  return useFoodPages(GET_ORDER_TRANSACTIONS, {
    input: { userId: String(userId), orderStatus, limit },
    rowsOf: (data) => data.getTransactions,
    joinBy: (order) => order.id,
    skip: !userId,
    showsKept: true,
    rereads: true,
  });
}
