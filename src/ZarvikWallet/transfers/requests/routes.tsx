import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { RequestMoneyRecord } from '@/graphql/wallet/moneyRequests';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletRequestMoney: undefined;
      ZarvikWalletRequestMoneyPending: undefined;
      /** `enableCancel` is set if the user has sent the request, and not received it. */
      ZarvikWalletRequestMoneyViewDetails: { requestMoney: RequestMoneyRecord; enableCancel?: boolean };
      ZarvikWalletContacts: { onSelectContact: (number: string) => void };
    }
  }
}

const page = { options: walletHeader };

export const RequestMoneyRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletRequestMoney: {},
  ZarvikWalletRequestMoneyPending: page,
  ZarvikWalletRequestMoneyViewDetails: page,
  ZarvikWalletContacts: page,
});
