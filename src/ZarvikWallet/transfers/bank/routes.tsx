import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { WalletBank, WalletBankAccount } from '@/graphql/wallet/banks';
import type { BankTransferDetails } from './model/bankForm';
import type { BankTransferReceiptData } from './model/bankPayment';

interface LabelParams {
  /** The title of the screens: "Link Account" for a transfer that links a bank account, and else "Bank Transfer". */
  screenLabel?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletBankTransferHome: LabelParams | undefined;
      ZarvikWalletBankTransferBanks: LabelParams & { onRefreshFavorite?: () => void };
      ZarvikWalletBankTransferFavorites: LabelParams & {
        /** Returns whether a bank still accepts transfers. If it doesn't, also shows the error. */
        postCheckFavorite: (cashOutBankId: string) => Promise<boolean>;
        onRefreshHomeFavorite?: () => void;
      };
      ZarvikWalletBankTransferTransaction: LabelParams & {
        bankDetails: WalletBank;
        favoriteDetails?: Pick<WalletBankAccount, 'id' | 'accountName' | 'accountNumber'>;
        onRefreshFavorite?: () => void;
        /** Set if the form was opened from a full list, and not from the home. */
        event?: 'see all';
      };
      ZarvikWalletBankTransferPaymentSummary: LabelParams & { transactionDetails: BankTransferDetails };
      ZarvikWalletBankTransferReceipt: LabelParams & { receipt: BankTransferReceiptData };
    }
  }
}

const page = { options: walletHeader };

export const BankTransferRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletBankTransferHome: page,
  ZarvikWalletBankTransferBanks: page,
  ZarvikWalletBankTransferFavorites: page,
  ZarvikWalletBankTransferTransaction: page,
  ZarvikWalletBankTransferPaymentSummary: page,
  ZarvikWalletBankTransferReceipt: { header: true, options: { gestureEnabled: false } },
});
