import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodPromoSection } from '@/graphql/food/shops';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodEmptyCart: undefined;
      ZarvikFoodNotif: undefined;
      ZarvikFoodCart: { shopId?: string | number; userId?: string; shopname?: string };
      ZarvikFoodRestaurantOverview: { item: { id: string | number } };
      ZarvikFoodHomeSearch: undefined;
      ZarvikFoodCategories: undefined;
      ZarvikFoodHomeScreen: undefined;
      ZarvikFoodHomePromotionScreen: { item: FoodPromoSection } | undefined;
      ZarvikFoodDriver: { referenceNum?: string } | undefined;
      ZarvikFoodOrderDetails: { referenceNum?: string } | undefined;
      /** The screen doesn't use `item`. */
      ZarvikRiderRating: { item?: object } | undefined;
    }
  }
}

/** No button in the app opens these screens. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodEmptyCart: {},
  ZarvikFoodNotif: {},
  ZarvikFoodCart: {},
  ZarvikFoodRestaurantOverview: {},
  ZarvikFoodHomeSearch: {},
  ZarvikFoodCategories: {},
  ZarvikFoodHomeScreen: {},
  ZarvikFoodHomePromotionScreen: {},
  ZarvikFoodDriver: {},
  ZarvikFoodOrderDetails: {},
  ZarvikRiderRating: {},
});
