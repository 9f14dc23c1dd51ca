import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletAccountLimit: undefined;
      ZarvikWalletPaymentChart: undefined;
      ZarvikWalletTransactionLimit: undefined;
      ZarvikWalletHelpCentreContactUs: undefined;
      ZarvikWalletHelpCentreSecurityPrivacy: undefined;
      ZarvikWalletNominateBank: undefined;
    }
  }
}

export const SettingsRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletSettings: { options: walletHeader },
  ZarvikWalletAccountLimit: { options: walletHeader },
  ZarvikWalletPaymentChart: { options: walletHeader },
  ZarvikWalletTransactionLimit: { options: walletHeader },
  ZarvikWalletHelpCentreContactUs: { options: walletHeader },
  ZarvikWalletHelpCentreSecurityPrivacy: { options: walletHeader },
  ZarvikWalletNominateBank: { options: walletHeader },
});
