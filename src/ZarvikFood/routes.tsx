import { joinGroups } from '@/common/navigation/routeGroup';
import { CartRoutes } from './cart/routes';
import { DishRoutes } from './dish/routes';
import { DropOffRoutes } from './dropOff/routes';
import { HelpRoutes } from './help/routes';
import { FoodLandingRoutes, HomeRoutes } from './home/routes';
import { OrderRoutes } from './orders/routes';
import { RestaurantRoutes } from './restaurant/routes';
import { SearchRoutes } from './search/routes';
import { SpareRoutes } from './spare/routes';

const FoodRoutes = joinGroups(
  HomeRoutes,
  SearchRoutes,
  RestaurantRoutes,
  DishRoutes,
  CartRoutes,
  DropOffRoutes,
  OrderRoutes,
  HelpRoutes,
  SpareRoutes,
);

export const FoodScreens = joinGroups(FoodLandingRoutes, FoodRoutes);
