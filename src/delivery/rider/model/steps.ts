import { CLIENT } from '@/graphql/clients';
import type { Delivery } from '@/graphql/main/deliveryFields';
import { PATCH_DELIVERY_ACCEPTED, PATCH_DELIVERY_INCREMENT_STATUS } from '@/graphql/main/rider';
import { toRequestError } from '@/graphql/requestError';
import type { UploadFile } from '@/platform/upload';
import { STATUS } from '../../model/delivery';
import { readDelivery } from '../../model/readDelivery';

interface NextStep {
  label: string;
  /** The title of the camera, for a step that needs a photo. */
  proof?: readonly [string, string];
}

/** By the status that the step leaves. */
export const NEXT_STEPS: Partial<Record<number, NextStep>> = {
  [STATUS.scheduled]: { label: 'On My Way To Pick Up The Item' },
  [STATUS.toSender]: { label: 'I Have Picked Up The Item', proof: ['Item', 'Picked Up'] },
  [STATUS.pickedUp]: { label: 'On My Way To Deliver The Item' },
  [STATUS.toRecipient]: { label: 'I Have Delivered The Item', proof: ['Item', 'Delivered'] },
};

export const photoFile = (uri: string): UploadFile => ({ uri, name: 'document.jpg', type: 'image/jpeg' });

/**
 * A rider's requests for one delivery. The server moves it on by one step whenever it is asked, so after a lost answer
 * `catchUp` has to find out where it stands before anything is sent again.
 */
export function createSteps(deliveryId: string, { userId, driverId }: { userId: string; driverId: string }) {
  let isInDoubt = false;

  async function send<Answer>(request: Promise<Answer>): Promise<Answer> {
    try {
      return await request;
    } catch (fault) {
      const { networkError, graphQLErrors } = toRequestError(fault);
      if (networkError || graphQLErrors.some(({ code }) => code === 'INTERNAL_SERVER_ERROR')) isInDoubt = true;
      throw fault;
    }
  }

  return {
    /** The delivery, if it has left this status without the rider hearing of it. */
    async catchUp(status: number): Promise<Delivery | undefined> {
      if (!isInDoubt) return undefined;
      const delivery = await readDelivery(deliveryId);
      isInDoubt = false;
      return delivery.status === status ? undefined : delivery;
    },

    async accept(): Promise<Delivery> {
      const input = { deliveryId, driverId, userId };
      return (await send(CLIENT.request(PATCH_DELIVERY_ACCEPTED, { input }))).patchDeliveryAccepted;
    },

    async advance(photo?: string): Promise<Delivery> {
      const input = photo ? { userId, deliveryId, file: photoFile(photo) } : { deliveryId };
      return (await send(CLIENT.request(PATCH_DELIVERY_INCREMENT_STATUS, { input }))).patchDeliveryIncrementStatus;
    },
  };
}
