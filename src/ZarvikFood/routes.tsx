import { joinGroups } from '@/common/navigation/routeGroup';
import { HelpRoutes } from './help/routes';
import { FoodLandingRoutes, HomeRoutes } from './home/routes';
import { RestaurantRoutes } from './restaurant/routes';
import { SearchRoutes } from './search/routes';
import { SecondHomeRoutes } from './secondHome/routes';
import { UnbuiltFoodRoutes } from './unbuiltRoutes';

const FoodRoutes = joinGroups(
  HomeRoutes,
  SearchRoutes,
  RestaurantRoutes,
  HelpRoutes,
  SecondHomeRoutes,
  UnbuiltFoodRoutes,
);

export const FoodScreens = joinGroups(FoodLandingRoutes, FoodRoutes);
