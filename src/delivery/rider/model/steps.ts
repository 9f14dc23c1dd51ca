import { CLIENT } from '@/graphql/clients';
import type { Delivery } from '@/graphql/main/deliveryFields';
import { PATCH_DELIVERY_ACCEPTED, PATCH_DELIVERY_INCREMENT_STATUS } from '@/graphql/main/rider';
import { mayBeDone } from '@/graphql/requestError';
import { sendOnce } from '@/graphql/sendOnce';
import type { UploadFile } from '@/platform/upload';
import { atSignOut } from '@/utils/sessionLife';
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

type Rider = Record<'userId' | 'driverId', string>;
/** The delivery as it stood before the step. */
type Before = Pick<Delivery, 'deliveryId' | 'status'>;

/** The delivery, once it has left this status. */
export async function readMoved({ deliveryId, status }: Before): Promise<Delivery | undefined> {
  const delivery = await readDelivery(deliveryId);
  return delivery.status === status ? undefined : delivery;
}

/**
 * By their step: photos that got no answer. Whoever has taken the item in is gone by then, so the next try sends the
 * same one, also after the rider has left the page. A photo that the server refuses is taken anew.
 */
const unsent = new Map<string, string>();
atSignOut(() => unsent.clear());
const stepKey = ({ deliveryId, status }: Before) => `${deliveryId} ${status}`;
export const unsentPhoto = (step: Before) => unsent.get(stepKey(step));

/** A rider's requests for one delivery. The server moves it on by one step whenever it is asked. */
export function createSteps(id: string, { userId, driverId }: Rider) {
  const advance = sendOnce(async (_: Before, photo?: string): Promise<Delivery> => {
    const input = photo ? { userId, deliveryId: id, file: photoFile(photo) } : { deliveryId: id };
    return (await CLIENT.request(PATCH_DELIVERY_INCREMENT_STATUS, { input })).patchDeliveryIncrementStatus;
  }, readMoved);

  return {
    accept: sendOnce(async (_: Before): Promise<Delivery> => {
      const input = { deliveryId: id, driverId, userId };
      return (await CLIENT.request(PATCH_DELIVERY_ACCEPTED, { input })).patchDeliveryAccepted;
    }, readMoved),

    async advance(step: Before, photo?: string) {
      if (photo) unsent.set(stepKey(step), photo);
      try {
        const moved = await advance(step, photo);
        unsent.delete(stepKey(step));
        return moved;
      } catch (fault) {
        if (!mayBeDone(fault)) unsent.delete(stepKey(step));
        throw fault;
      }
    },
  };
}
