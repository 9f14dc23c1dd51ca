import { addKnownRecords, knownRecords } from '@/common/payment/knownRecords';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_ORDER_TRANSACTIONS } from '@/graphql/food/orders';
import { store } from '@/store';

// The phone stores the reference numbers of the orders that it knows. After a lost response, an order with another
// number may be the one that was sent. Times can't show that, because the clocks of the phone and the service differ.

export const ORDER_FILTERS = {
  all: 'p, po, rp, f, s, c',
  ongoing: 'p, po, rp, f',
  notCancelled: 'p, po, rp, f, s',
  completed: 's',
  cancelled: 'c',
};

const currentPayer = () => ({ who: store.getState().session.user.id, service: 'food' });

export const markOrdersKnown = (...references: string[]) => addKnownRecords(currentPayer(), references);

export const isKnownOrder = async (reference: string) => (await knownRecords(currentPayer())).includes(reference);

export async function fetchNewestOrders(userId: string, orderStatus = ORDER_FILTERS.all) {
  const input = { userId, orderStatus, page: 0, limit: 10 };
  return (await ZARVIK_FOOD_GRAPHQL_CLIENT.request(GET_ORDER_TRANSACTIONS, { input })).getTransactions;
}

/** The reference numbers that exist before an order is sent. None of them can belong to the new order. */
export const fetchOrderReferences = async (userId: string) =>
  (await fetchNewestOrders(userId)).map(({ referenceNum }) => referenceNum);

export async function fetchUnknownOrders(userId: string) {
  const orders = await fetchNewestOrders(userId);
  const references = await knownRecords(currentPayer());
  return orders.filter(({ referenceNum }) => !references.includes(referenceNum));
}
