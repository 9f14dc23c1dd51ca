import { CLIENT } from '@/graphql/clients';
import { GET_DELIVERY_BY_DELIVERY_ID } from '@/graphql/main/deliveries';
import type { Delivery } from '@/graphql/main/deliveryFields';

/** Fetches the complete delivery, bypassing the cache. */
export async function fetchDelivery(deliveryId: string): Promise<Delivery> {
  return (await CLIENT.request(GET_DELIVERY_BY_DELIVERY_ID, { filter: { deliveryId } }, 'no-cache'))
    .getDeliveryByDeliveryId;
}
