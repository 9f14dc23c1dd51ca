import { routeGroup } from '@/common/navigation/routeGroup';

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
    header: true,
  },
  ZarvikWalletTransactions: {
    load: () => import('./screens/ZarvikWalletTransactions').then((m) => m.ZarvikWalletTransactions),
    header: true,
  },
});
