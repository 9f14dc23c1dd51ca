import { joinGroups } from '@/common/navigation/routeGroup';
import { OtherBankRoutes } from './banks/routes';
import { CounterRoutes } from './counter/routes';
import { CashInRoutes } from './in/routes';
import { LinkedRoutes } from './linked/routes';

export const CashRoutes = joinGroups(CashInRoutes, CounterRoutes, LinkedRoutes, OtherBankRoutes);
