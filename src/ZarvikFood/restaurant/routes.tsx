import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodShop } from '@/graphql/food/shops';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodShopOverview: { item: FoodShop };
    }
  }
}

export const RestaurantRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodShopOverview: {},
});
