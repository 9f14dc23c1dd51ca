import { joinGroups } from '@/common/navigation/routeGroup';
import { DeliveryBookingRoutes, DeliveryCheckoutRoutes } from './booking/routes';
import { ClaimRoutes } from './claims/routes';
import { ErrandRoutes } from './errand/routes';
import { OrderRoutes } from './orders/routes';
import { RiderRoutes } from './rider/routes';
import { SpareRoutes } from './spare/routes';

export const DeliveryRoutes = joinGroups(
  DeliveryCheckoutRoutes,
  DeliveryBookingRoutes,
  OrderRoutes,
  ClaimRoutes,
  ErrandRoutes,
  RiderRoutes,
  SpareRoutes,
);
