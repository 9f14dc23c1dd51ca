import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { MerchantPaymentResult } from '../model/payments';
import type { ScannedShop, Shop } from '../model/shops';

interface MerchantFormData {
  /** The payer's name. `accountNumber` is the payer's too. */
  accountName: string;
  accountNumber: string;
  amount: string;
  /** In pesos, unrounded. */
  serviceFee: number;
  note: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletScanQrHome: undefined;
      ZarvikWalletMerchantPaymentTransaction: ScannedShop;
      ZarvikWalletMerchantPaymentSummary: ScannedShop & { formData: MerchantFormData };
      ZarvikWalletMerchantPaymentReceipt: Shop & {
        receipt: Pick<MerchantPaymentResult, 'transaction'> & MerchantFormData;
      };
    }
  }
}

export const QrRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletScanQrHome: {},
  ZarvikWalletMerchantPaymentTransaction: { options: walletHeader },
  ZarvikWalletMerchantPaymentSummary: { options: walletHeader },
  ZarvikWalletMerchantPaymentReceipt: { header: true, options: { gestureEnabled: false } },
});
