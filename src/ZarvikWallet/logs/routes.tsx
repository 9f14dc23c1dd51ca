import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';

/** The log's entry in the wallet's settings. */
export interface LogParams {
  appServiceLogId: string | number;
  title: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletTransactions: undefined;
      ZarvikWalletBillsLogs: LogParams | undefined;
      ZarvikWalletFoodLogs: LogParams | undefined;
      ZarvikWalletLoadLogs: LogParams | undefined;
      ZarvikWalletMallLogs: LogParams | undefined;
      ZarvikWalletMartLogs: LogParams | undefined;
      ZarvikWalletRevuzuDeliveryLogs: LogParams | undefined;
      ZarvikWalletCashInLogs: LogParams | undefined;
      ZarvikWalletCashOutLogs: LogParams | undefined;
      ZarvikWalletCashOutOtcLogs: LogParams | undefined;
      ZarvikWalletScanQRLogs: LogParams | undefined;
      ZarvikWalletSendMoneyLogs: LogParams | undefined;
      ZarvikWalletMerchantPaymentLogs: LogParams | undefined;
      ZarvikWalletMerchantSettlementLogs: LogParams | undefined;
      ZarvikWalletRequestMoneyLogs: LogParams | undefined;
      ZarvikWalletSettingsLogs: LogParams;
    }
  }
}

const log = { options: walletHeader };

export const LogRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletTransactions: log,
  ZarvikWalletBillsLogs: log,
  ZarvikWalletFoodLogs: log,
  ZarvikWalletLoadLogs: log,
  ZarvikWalletMallLogs: log,
  ZarvikWalletMartLogs: log,
  ZarvikWalletRevuzuDeliveryLogs: log,
  ZarvikWalletCashInLogs: log,
  ZarvikWalletCashOutLogs: log,
  ZarvikWalletCashOutOtcLogs: log,
  ZarvikWalletScanQRLogs: log,
  ZarvikWalletSendMoneyLogs: log,
  ZarvikWalletMerchantPaymentLogs: log,
  ZarvikWalletMerchantSettlementLogs: log,
  ZarvikWalletRequestMoneyLogs: log,
  ZarvikWalletSettingsLogs: log,
});
