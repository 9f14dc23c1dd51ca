import { joinGroups } from '@/common/navigation/routeGroup';
import { BankTransferRoutes } from './bank/routes';
import { QrRoutes } from './qr/routes';
import { RequestMoneyRoutes } from './requests/routes';
import { SendMoneyRoutes } from './send/routes';

export const TransferRoutes = joinGroups(SendMoneyRoutes, QrRoutes, BankTransferRoutes, RequestMoneyRoutes);
