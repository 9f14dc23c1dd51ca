import { joinGroups } from '@/common/navigation/routeGroup';
import { ConsumerLandingRoutes } from './home/routes';
import { AnnouncementRoutes } from './messages/routes';
import { PlacesRoutes } from './places/routes';
import { PromosRoutes } from './promos/routes';
import { SpareRoutes } from './spare/routes';

export const SuperAppRoutes = joinGroups(
  ConsumerLandingRoutes,
  AnnouncementRoutes,
  PlacesRoutes,
  PromosRoutes,
  SpareRoutes,
);
