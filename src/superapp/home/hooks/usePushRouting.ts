import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { onPushOpened } from '@/platform/push';
import { useAppDispatch } from '@/store';
import { type PushNotificationPayload, pushPlan } from '../model/pushPlan';

/** Takes whoever opens a push notification to what it is about. */
export function usePushRouting() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();

  useEffect(
    () =>
      onPushOpened((payload: PushNotificationPayload) => {
        console.log('[Notification] Open: OK');
        try {
          for (const { after, screen, params } of pushPlan(payload)) {
            // The list of deliveries opens the one that the store points to.
            if (screen === 'ZarvikLandingDeliveries' && payload.deliveryId) {
              const notificationDeliveryId = payload.deliveryId;
              dispatch({ type: 'SET_ZARVIK_DELIVERY_NOTIFICATION_DELIVERY', payload: { notificationDeliveryId } });
            }
            const open = () => (navigation.navigate as (screen: string, params?: object) => void)(screen, params);
            if (after > 0) setTimeout(open, after);
            else open();
          }
        } catch (fault) {
          console.warn(fault);
          console.warn('Notification no additional data.');
        }
      }),
    [navigation, dispatch],
  );
}
