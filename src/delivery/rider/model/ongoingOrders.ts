import { type ShownDelivery, STATUS } from '@/delivery/model/delivery';
import { fetchDelivery } from '@/delivery/model/fetchDelivery';
import type { Delivery } from '@/graphql/main/deliveryFields';
import { setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';
import { atSignOut } from '@/utils/sessionLifecycle';

type StoredOrder = Pick<Delivery, 'deliveryId'>;

const STORAGE_KEY = 'RIDER_ORDERS';

/** The ids of the orders that were ongoing when the rider last saw them. Saved on the phone. */
let ongoingOrderIds: Promise<Set<string>> | undefined;
atSignOut(() => {
  ongoingOrderIds = undefined;
});

async function readStoredIds() {
  const storedOrders = await storedList<StoredOrder>(STORAGE_KEY, (order) => typeof order?.deliveryId === 'string');
  return new Set(storedOrders.map(({ deliveryId }) => deliveryId));
}

const getOngoingOrderIds = () => (ongoingOrderIds ??= readStoredIds());

/** Call this with every order that the rider sees. */
export async function recordOrderStatus({ deliveryId, status }: Pick<ShownDelivery, 'deliveryId' | 'status'>) {
  const ongoingIds = await getOngoingOrderIds();
  const isOngoing = status > STATUS.placed && status < STATUS.delivered;
  if (ongoingIds.has(deliveryId) === isOngoing) return;
  if (isOngoing) ongoingIds.add(deliveryId);
  else ongoingIds.delete(deliveryId);
  await setItem(STORAGE_KEY, JSON.stringify([...ongoingIds].map((id): StoredOrder => ({ deliveryId: id }))));
}

/** Finds orders that were cancelled without the rider's knowledge. `listedOrders` are the ongoing ones. */
export async function findCancelledOrders(listedOrders: readonly Delivery[]): Promise<Delivery[]> {
  for (const order of listedOrders) await recordOrderStatus(order);
  const ongoingIds = [...(await getOngoingOrderIds())];
  const missingIds = ongoingIds.filter((id) => listedOrders.every(({ deliveryId }) => deliveryId !== id));
  // An order that can't be fetched now is retried next time.
  const results = await Promise.all(missingIds.map((id) => fetchDelivery(id).catch(() => undefined)));
  const fetchedOrders = results.filter((order) => order !== undefined);
  for (const order of fetchedOrders) await recordOrderStatus(order);
  return fetchedOrders.filter(({ status }) => status === STATUS.cancelled);
}
