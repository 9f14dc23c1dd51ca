import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { ListedBank } from '@/graphql/wallet/banks';
import type { CashInProvider } from '@/graphql/wallet/cashIn';
import type { CashInTopUpParams } from '@/ZarvikWallet/routes';
import type { CashInDetails, GatewayParams } from './model/gateway';

type TopUp = Pick<CashInTopUpParams, 'onCashIn'>;

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WalletCashInLanding: undefined;
      WalletCashInPartners: { cashInPartner: ListedBank };
      ZarvikWalletDPCashInMethods: TopUp & { transactionType: CashInProvider; amount: string };
      ZarvikWalletDpCashInPaymentSummary: {
        onSuccess: () => void;
        transactionDetails: {
          method: string;
          methodKey: string;
          amount: string;
          accountName: string;
          accountNumber: string;
          processingFee: number;
        };
      };
      ZarvikWalletPayVornaWebView: TopUp & GatewayParams;
      ZarvikWalletDpCashInReceipt: TopUp & { transactionDetails: CashInDetails };
    }
  }
}

const page = { options: walletHeader };

export const CashInRoutes = routeGroup(() => import('./screens'), {
  WalletCashInLanding: page,
  WalletCashInPartners: page,
  ZarvikWalletPaymentOptions: page,
  ZarvikWalletDPCashInMethods: page,
  ZarvikWalletDpCashInPaymentSummary: page,
  ZarvikWalletPayVornaWebView: page,
  ZarvikWalletDpCashInReceipt: { header: true, options: { gestureEnabled: false } },
});
