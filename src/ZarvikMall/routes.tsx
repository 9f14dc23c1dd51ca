import { joinGroups } from '@/common/navigation/routeGroup';
import { AddressRoutes } from './addresses/routes';
import { CheckoutRoutes } from './checkout/routes';
import { EntryRoutes } from './entry/routes';
import { LandingRoutes } from './landing/routes';
import { OrderRoutes } from './orders/routes';
import { ProductRoutes } from './product/routes';
import { ProfileRoutes } from './profile/routes';
import { ProofRoutes } from './proof/routes';
import { RatingRoutes } from './ratings/routes';
import { SampleRoutes } from './samples/routes';
import { SearchRoutes } from './search/routes';

export const ZarvikMallRoutes = joinGroups(
  EntryRoutes,
  LandingRoutes,
  ProductRoutes,
  SearchRoutes,
  RatingRoutes,
  SampleRoutes,
  CheckoutRoutes,
  AddressRoutes,
  OrderRoutes,
  ProfileRoutes,
  ProofRoutes,
);
