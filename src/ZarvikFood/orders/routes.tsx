import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** An order that the caller knows to have ended opens on its details. */
      ZarvikFoodOrder: { referenceNum: string; orderStatus?: string };
      /** "s" opens on the completed orders, "c" on the cancelled ones. */
      ZarvikFoodActivities: { orderStatus?: string } | undefined;
    }
  }
}

export const OrderRoutes = routeGroup(() => import('./screens'), { ZarvikFoodOrder: {}, ZarvikFoodActivities: {} });
