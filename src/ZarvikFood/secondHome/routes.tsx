import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodPromoSection } from '@/graphql/food/shops';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodHomeScreen: undefined;
      ZarvikFoodHomePromotionScreen: { item: FoodPromoSection } | undefined;
    }
  }
}

export const SecondHomeRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodHomeScreen: {},
  ZarvikFoodHomePromotionScreen: {},
});
