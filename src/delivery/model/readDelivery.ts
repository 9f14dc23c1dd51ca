import { CLIENT } from '@/graphql/clients';
import { GET_DELIVERY_BY_DELIVERY_ID } from '@/graphql/main/deliveries';
import type { Delivery } from '@/graphql/main/deliveryFields';

/** The whole delivery as the server has it now. */
export async function readDelivery(deliveryId: string): Promise<Delivery> {
  return (await CLIENT.request(GET_DELIVERY_BY_DELIVERY_ID, { filter: { deliveryId } }, 'no-cache'))
    .getDeliveryByDeliveryId;
}
