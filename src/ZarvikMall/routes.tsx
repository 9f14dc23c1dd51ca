import { joinGroups } from '@/common/navigation/routeGroup';
import { EntryRoutes } from './entry/routes';
import { LandingRoutes } from './landing/routes';
import { UnbuiltMallRoutes } from './unbuiltRoutes';

export const ZarvikMallRoutes = joinGroups(EntryRoutes, LandingRoutes, UnbuiltMallRoutes);
