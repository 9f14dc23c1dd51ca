import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { WalletBank, WalletBankAccount } from '@/graphql/wallet/banks';
import type { BankTransferDetails } from './model/bankForm';
import type { BankTransferReceiptData } from './model/bankPayment';

interface Labelled {
  /** What the transfer is for, as the screens are titled: "Bank Transfer", or "Link Account". */
  screenLabel?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletBankTransferHome: Labelled | undefined;
      ZarvikWalletBankTransferBanks: Labelled & { onRefreshFavorite?: () => void };
      ZarvikWalletBankTransferFavorites: Labelled & {
        /** Whether a bank still takes transfers. It has told the person if not. */
        postCheckFavorite: (cashOutBankId: string) => Promise<boolean>;
        onRefreshHomeFavorite?: () => void;
      };
      ZarvikWalletBankTransferTransaction: Labelled & {
        bankDetails: WalletBank;
        favoriteDetails?: Pick<WalletBankAccount, 'id' | 'accountName' | 'accountNumber'>;
        onRefreshFavorite?: () => void;
        /** A full list lies between the form and the home. */
        event?: 'see all';
      };
      ZarvikWalletBankTransferPaymentSummary: Labelled & { transactionDetails: BankTransferDetails };
      ZarvikWalletBankTransferReceipt: Labelled & { receipt: BankTransferReceiptData };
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
