import { joinGroups } from '@/common/navigation/routeGroup';
import { AddressRoutes } from './addresses/routes';
import { CheckoutRoutes } from './checkout/routes';
import { EntryRoutes } from './entry/routes';
import { LandingRoutes } from './landing/routes';
import { OrderRoutes } from './orders/routes';
import { ProductRoutes } from './product/routes';
import { ProfileRoutes } from './profile/routes';
import { SearchRoutes } from './search/routes';
import { SpareRoutes } from './spare/routes';

export const ZarvikMallRoutes = joinGroups(
  EntryRoutes,
  LandingRoutes,
  ProductRoutes,
  SearchRoutes,
  CheckoutRoutes,
  AddressRoutes,
  OrderRoutes,
  ProfileRoutes,
  SpareRoutes,
);
