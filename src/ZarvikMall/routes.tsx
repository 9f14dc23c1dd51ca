import { joinGroups } from '@/common/navigation/routeGroup';
import { EntryRoutes } from './entry/routes';
import { LandingRoutes } from './landing/routes';
import { ProductRoutes } from './product/routes';
import { RatingRoutes } from './ratings/routes';
import { SampleRoutes } from './samples/routes';
import { SearchRoutes } from './search/routes';
import { UnbuiltMallRoutes } from './unbuiltRoutes';

export const ZarvikMallRoutes = joinGroups(
  EntryRoutes,
  LandingRoutes,
  ProductRoutes,
  SearchRoutes,
  RatingRoutes,
  SampleRoutes,
  UnbuiltMallRoutes,
);
