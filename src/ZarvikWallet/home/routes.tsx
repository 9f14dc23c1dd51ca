import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';

export const HomeRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletHomePage: { options: walletHeader },
});
