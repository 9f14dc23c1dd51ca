import {
  GET_COMPLETED_TRANSACTIONS,
  GET_CONFIRMED_TRANSACTIONS,
  GET_TORECEIVE_TRANSACTIONS,
  GET_TOSHIP_TRANSACTIONS,
} from '@/graphql/mall/spare/olderOrders';
import { EmptyState } from '@/ZarvikMall/components/MallList';
import { StatusTabs } from '@/ZarvikMall/orders/components/StatusTabs';
import { NO_ORDERS, type OlderList, PlacedOrders } from '../components/olderLists';

/** The list for each pill, by its index. "All" and "Cancelled" have no query here. */
const LISTS: Partial<Record<number, OlderList>> = {
  1: { document: GET_CONFIRMED_TRANSACTIONS },
  2: { document: GET_TOSHIP_TRANSACTIONS },
  3: {
    document: GET_TORECEIVE_TRANSACTIONS,
    lastLine: ({ items }) => `Receive by: ${items?.[0]?.shipping?.receiveBy ?? ''}`,
  },
  4: {
    document: GET_COMPLETED_TRANSACTIONS,
    lastLine: ({ orderReceived }) => `Received: ${orderReceived ?? ''}`,
    needsAvailableProduct: true,
  },
};

export function ZarvikMallMyOrders() {
  return (
    <StatusTabs
      renderList={(index) => (LISTS[index] ? <PlacedOrders {...LISTS[index]} /> : <EmptyState {...NO_ORDERS} />)}
    />
  );
}
