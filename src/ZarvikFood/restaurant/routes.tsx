import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodShop } from '@/graphql/food/shops';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodShopOverview: { item: FoodShop };
      ZarvikFoodRestaurantOverview: { item: { id: string | number } };
    }
  }
}

export const RestaurantRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodShopOverview: {},
  ZarvikFoodRestaurantOverview: {},
});
