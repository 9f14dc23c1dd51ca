import { joinGroups } from '@/common/navigation/routeGroup';
import { CounterRoutes } from './counter/routes';
import { CashInRoutes } from './in/routes';

export const CashRoutes = joinGroups(CashInRoutes, CounterRoutes);
