import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/wallet/kit/walletHeader';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletTransactions: undefined;
    }
  }
}

export const HomeRoutes = routeGroup({
  ZarvikWalletHomePage: {
    load: () => import('./screens/ZarvikWalletHomePage').then((m) => m.ZarvikWalletHomePage),
    options: walletHeader,
  },
  ZarvikWalletTransactions: {
    load: () => import('./screens/ZarvikWalletTransactions').then((m) => m.ZarvikWalletTransactions),
    options: walletHeader,
  },
});
