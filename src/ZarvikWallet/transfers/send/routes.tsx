import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { WalletFavorite } from '@/graphql/wallet/favorites';
import type { SentMoney } from '../model/payments';
import type { FormParams, SendMoneyData } from './model/sendForm';

type ReviewParams = { formData: SendMoneyData };
type ReceiptParams = { receipt: Omit<SentMoney, 'amount'> & SendMoneyData };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletSendMoneyTransaction: FormParams | undefined;
      ZarvikWalletSendMoneyFavorites: {
        onSelectItem: (favorite: WalletFavorite) => void;
        onRefreshHomeFavorite?: () => void;
      };
      ZarvikWalletSendMoneyPaymentSummary: ReviewParams;
      ZarvikWalletSendMoneyReceipt: ReceiptParams;
      ZarvikWalletScanQRTransaction: FormParams & Required<Pick<FormParams, 'recipientInfo'>>;
      ZarvikWalletScanQRPaymentSummary: ReviewParams;
      ZarvikWalletScanQRReceipt: ReceiptParams;
    }
  }
}

const page = { options: walletHeader };
const receipt = { header: true, options: { gestureEnabled: false } };

export const SendMoneyRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletSendMoneyTransaction: page,
  ZarvikWalletSendMoneyFavorites: page,
  ZarvikWalletSendMoneyPaymentSummary: page,
  ZarvikWalletSendMoneyReceipt: receipt,
  ZarvikWalletScanQRTransaction: page,
  ZarvikWalletScanQRPaymentSummary: page,
  ZarvikWalletScanQRReceipt: receipt,
});
