import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';

/** Whoever opens an order hands over their whole record; these are the fields that are read. */
export interface MallOrderDetailsParams {
  orderId: Key | null;
  /** What is marked as read. */
  id?: Key;
  /** 0 for a notice that is new. An order that is opened from a list has none. */
  read?: number | null;
  /** With 1 the order is looked up by `referenceNum`. */
  unpaidOrder?: Key | null;
  referenceNum?: string | null;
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
