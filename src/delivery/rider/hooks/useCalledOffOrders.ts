import { useRef } from 'react';
import { useAlert } from '@/common/overlay/AlertProvider';
import type { Delivery } from '@/graphql/main/deliveryFields';
import { STATUS } from '../../model/delivery';
import { readDelivery } from '../../model/readDelivery';

/** Tells of orders that were called off while the rider was elsewhere: the list would only lack them. */
export function useCalledOffOrders() {
  const alert = useAlert();
  const carried = useRef<readonly Delivery[]>([]);

  async function compare(now: readonly Delivery[]) {
    const missing = carried.current.filter(({ id }) => now.every((each) => each.id !== id));
    carried.current = now;
    const found = await Promise.all(missing.map(({ deliveryId }) => readDelivery(deliveryId).catch(() => undefined)));
    // Those about which there was no answer are asked about next time.
    carried.current = [...carried.current, ...missing.filter((_, at) => !found[at])];
    const lines = found
      .filter((each) => each?.status === STATUS.cancelled)
      .map((each) => `Order ${each?.deliveryId} for ${each?.recipientStop.name} was cancelled.`);
    if (lines.length > 0) alert({ message: lines.join('\n') });
  }

  /** The page of an order tells by itself what becomes of it. */
  function leaveToPage({ id }: Delivery) {
    carried.current = carried.current.filter((each) => each.id !== id);
  }

  return { compare, leaveToPage };
}
