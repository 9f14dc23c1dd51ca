import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_ORDER_TRANSACTIONS } from '@/graphql/food/orders';
import { getItem, setItem } from '@/platform/storage';

// An order whose answer got lost is told from the others by not being known to this phone. Clocks would not do:
// the phone's and the service's differ. Like the open payment itself, the numbers outlive a sign-out.

export const ORDER_FILTERS = {
  all: 'p, po, rp, f, s, c',
  ongoing: 'p, po, rp, f',
  notCancelled: 'p, po, rp, f, s',
  completed: 's',
  cancelled: 'c',
};

const keyOf = (userId: string) => `FOOD_KNOWN_ORDERS_${userId}`;

const KEPT = 30;

async function known(userId: string): Promise<string[]> {
  return (await getItem(keyOf(userId)))?.split(',') ?? [];
}

export async function markKnown(userId: string, ...references: string[]) {
  const all = new Set([...references, ...(await known(userId))]);
  await setItem(keyOf(userId), [...all].slice(0, KEPT).join());
}

async function newestOrders(userId: string) {
  const input = { userId, orderStatus: ORDER_FILTERS.all, page: 0, limit: 10 };
  return (await ZARVIK_FOOD_GRAPHQL_CLIENT.request(GET_ORDER_TRANSACTIONS, { input })).getTransactions;
}

/** Before an order is sent: whatever stands there now is not that order. */
export async function learnOrders(userId: string) {
  await markKnown(userId, ...(await newestOrders(userId)).map(({ referenceNum }) => referenceNum));
}

export async function findUnknownOrder(userId: string) {
  const orders = await newestOrders(userId);
  const references = await known(userId);
  return orders.find(({ referenceNum }) => !references.includes(referenceNum));
}
