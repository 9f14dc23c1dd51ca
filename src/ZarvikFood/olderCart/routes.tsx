import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodCart: { shopId?: string | number; userId?: string; shopname?: string };
    }
  }
}

/** The checkout of the older restaurant screen. */
export const OlderCartRoutes = routeGroup(() => import('./screens'), { ZarvikFoodCart: {} });
