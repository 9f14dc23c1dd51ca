import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodCategory } from '@/graphql/food/categories';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodSearch: { isSearchPage: boolean } | undefined;
      ZarvikFoodCategoriesScreen: undefined;
      ZarvikFoodShopCategories: { category: FoodCategory };
    }
  }
}

export const SearchRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodSearch: {},
  ZarvikFoodCategoriesScreen: {},
  ZarvikFoodShopCategories: {},
});
