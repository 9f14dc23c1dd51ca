import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** It reads none of them. */
      ZarvikFoodPlaceOrder: { shopId?: string | number; userId?: string; shopname?: string } | undefined;
    }
  }
}

export const CartRoutes = routeGroup(() => import('./screens'), { ZarvikFoodPlaceOrder: {} });
