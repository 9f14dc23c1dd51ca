import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** If `orderStatus` says that the order has ended, its details open. */
      ZarvikFoodOrder: { referenceNum: string; orderStatus?: string };
      /** "s" opens on the completed orders, "c" on the cancelled ones. */
      ZarvikFoodActivities: { orderStatus?: string } | undefined;
    }
  }
}

export const OrderRoutes = routeGroup(() => import('./screens'), { ZarvikFoodOrder: {}, ZarvikFoodActivities: {} });
