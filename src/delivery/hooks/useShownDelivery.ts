import { useRef, useState } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { showToast } from '@/platform/toast';
import { useRefocus } from '@/utils/useRefocus';
import type { ShownDelivery } from '../model/delivery';
import { readDelivery } from '../model/readDelivery';

/** The record that a details page shows, in either app, and the ways to cancel and to rate it. */
export function useShownDelivery(opened: ShownDelivery) {
  const navigation = useAppNavigation();
  const [delivery, setDelivery] = useState(opened);
  const mayBeCancelled = useRef(false);

  useRefocus(async () => {
    if (!mayBeCancelled.current) return;
    mayBeCancelled.current = false;
    const now = await readDelivery(opened.deliveryId).catch(() => undefined);
    if (now) setDelivery(now);
  });

  return {
    delivery,
    setDelivery,

    cancel() {
      // Whoever comes back without an answer may have cancelled it all the same.
      mayBeCancelled.current = true;
      navigation.push('OrderCancellation', {
        delivery: { id: delivery.id, deliveryId: delivery.deliveryId },
        onCancelCallback: (cancelled) => {
          mayBeCancelled.current = false;
          setDelivery(cancelled);
          showToast('Order successfully cancelled.');
        },
      });
    },

    rate() {
      navigation.push('DeliveryRating', {
        delivery,
        onDeliveryRated: (ratings) => setDelivery((before) => ({ ...before, ...ratings })),
      });
    },
  };
}
