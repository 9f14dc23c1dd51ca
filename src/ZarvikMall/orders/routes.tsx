import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';

/** The screens that open an order pass its whole record. These are the fields that matter to the details. */
export interface MallOrderDetailsParams {
  orderId: Key | null;
  /** The id to mark as read: the notification's or, if a list of orders opened the screen, the order's own. */
  id?: Key;
  /** 0 for an unread notification. Undefined if the order wasn't opened from a notification. */
  read?: number | null;
  /** If this is 1, the order is looked up by `referenceNum`. */
  unpaidOrder?: Key | null;
  referenceNum?: string | null;
  /** Passed by the list of orders, but never read. */
  cancelled?: boolean;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallActivities: { tab?: number } | undefined;
      ZarvikMallOrderDetails: MallOrderDetailsParams;
    }
  }
}

export const OrderRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallActivities: {},
  ZarvikMallOrderDetails: { header: true },
});
