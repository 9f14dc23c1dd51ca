import { joinGroups } from '@/common/navigation/routeGroup';
import { UnbuiltFoodRoutes } from './unbuiltRoutes';

export const FoodScreens = joinGroups(UnbuiltFoodRoutes);
