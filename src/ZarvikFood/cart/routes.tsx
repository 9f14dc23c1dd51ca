import { routeGroup } from '@/common/navigation/routeGroup';

interface CartParams {
  shopId?: string | number;
  userId?: string;
  shopname?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** It reads none of them. */
      ZarvikFoodPlaceOrder: CartParams | undefined;
      ZarvikFoodCart: CartParams;
    }
  }
}

export const CartRoutes = routeGroup(() => import('./screens'), { ZarvikFoodPlaceOrder: {} });
