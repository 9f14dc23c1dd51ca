import { joinGroups } from '@/common/navigation/routeGroup';
import { HomeRoutes } from './home/routes';
import { MessagesRoutes } from './messages/routes';
import { PlacesRoutes } from './places/routes';
import { PromosRoutes } from './promos/routes';

export const SuperAppRoutes = joinGroups(HomeRoutes, MessagesRoutes, PlacesRoutes, PromosRoutes);
