import type { Delivery } from '@/graphql/main/deliveryFields';
import { atSignOut } from '@/utils/sessionLife';
import { type ShownDelivery, STATUS } from '../../model/delivery';
import { readDelivery } from '../../model/readDelivery';

/** The numbers of the orders that the rider takes to be under way. */
const underWay = new Set<string>();
atSignOut(() => underWay.clear());

/** To be called with whatever the rider is shown of an order. */
export function knowOrder({ deliveryId, status }: Pick<ShownDelivery, 'deliveryId' | 'status'>) {
  if (status > STATUS.placed && status < STATUS.delivered) underWay.add(deliveryId);
  else underWay.delete(deliveryId);
}

/** Orders that were called off without the rider's knowledge: the list of those under way, `listed`, only lacks them. */
export async function findCalledOff(listed: readonly Delivery[]): Promise<Delivery[]> {
  for (const order of listed) knowOrder(order);
  const missing = [...underWay].filter((number) => listed.every(({ deliveryId }) => deliveryId !== number));
  // Those about which there is no answer are asked about next time.
  const answers = await Promise.all(missing.map((number) => readDelivery(number).catch(() => undefined)));
  const found = answers.filter((order) => order !== undefined);
  for (const order of found) knowOrder(order);
  return found.filter(({ status }) => status === STATUS.cancelled);
}
