import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { SavedBankAccount } from '@/graphql/wallet/banks';
import type { Bank } from './model/transferForm';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletCashOutOtherBanks: { screenLabel?: string } | undefined;
      ZarvikWalletCashOutSaveAccount: {
        bank: Bank;
        accountName?: string;
        cashoutLogParams?: { accountNumber: string; address?: string | null };
      };
      ZarvikWalletCashOutViewAccount: { bankAccount: SavedBankAccount };
      ZarvikWalletCashOutUpdateAccount: { bankAccount: SavedBankAccount };
    }
  }
}

const page = { options: walletHeader };

export const OtherBankRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletCashOutOtherBanks: {},
  ZarvikWalletCashOutSaveAccount: page,
  ZarvikWalletCashOutViewAccount: page,
  ZarvikWalletCashOutUpdateAccount: page,
});
