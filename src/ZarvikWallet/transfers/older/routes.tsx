import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { ScannedShop } from '../model/shops';
import type { KnownAccount } from '../send/model/sendForm';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletSendMoney: undefined;
      ZarvikWalletScanQR: undefined;
      ZarvikWalletScanQRConfirm: { recipientInfo: KnownAccount; QRInfo?: { amount?: number | null } };
      ZarvikWalletMerchantPayment: undefined;
      ZarvikWalletMerchantPaymentConfirm: ScannedShop;
    }
  }
}

/** The earlier ways to send money and to pay by code. No screen leads to them; they open by their names. */
export const OlderTransferRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletSendMoney: {},
  ZarvikWalletScanQR: {},
  ZarvikWalletScanQRConfirm: {},
  ZarvikWalletMerchantPayment: {},
  ZarvikWalletMerchantPaymentConfirm: { options: walletHeader },
});
