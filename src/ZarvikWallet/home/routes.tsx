import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletTransactions: undefined;
    }
  }
}

export const HomeRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletHomePage: { options: walletHeader },
  ZarvikWalletTransactions: { options: walletHeader },
});
