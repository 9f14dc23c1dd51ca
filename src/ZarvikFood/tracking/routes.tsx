import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodDriver: { referenceNum?: string } | undefined;
      ZarvikFoodOrderDetails: { referenceNum?: string } | undefined;
      /** It doesn't read the item. */
      ZarvikRiderRating: { item?: object } | undefined;
    }
  }
}

/** The older screens of an order. No screen of today's way leads to them. */
export const TrackingRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodDriver: {},
  ZarvikFoodOrderDetails: {},
  ZarvikRiderRating: {},
});
