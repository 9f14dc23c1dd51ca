import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { CashOutProvider } from '@/graphql/wallet/cashOut';
import type { GCashAccount } from './model/registration';

/** The title of the screens behind it, in place of "Fund Transfer". */
type Labelled = { screenLabel?: string } | undefined;

export interface ProviderParams {
  provider: CashOutProvider;
}

export interface ProviderHomeParams extends ProviderParams {
  successLink?: boolean;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletCashOutHomePage: Labelled;
      ZarvikWalletCashOut: Labelled;
      ZarvikWalletBDOHomePage: ProviderHomeParams;
      ZarvikWalletBDORegistration: ProviderParams & { accountNumber: string };
      /** `mobile` is the wallet's own number, with its "+63". */
      ZarvikWalletBDOLinkAccount: ProviderParams & { accountNumber: string; mobile: string };
      ZarvikWalletGcashHomePage: ProviderHomeParams;
      /** Here and below, `mobile` is the nine digits after "09". */
      ZarvikWalletGcashRegistration: ProviderParams & { mobile: string };
      ZarvikWalletGcashLinkAccount: ProviderParams & { mobile: string };
      ZarvikWalletGcashUpdate: { record: GCashAccount };
    }
  }
}

const page = { options: walletHeader };

export const LinkedRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletCashOutHomePage: {},
  ZarvikWalletCashOut: {},
  ZarvikWalletBDOHomePage: page,
  ZarvikWalletBDORegistration: page,
  ZarvikWalletBDOLinkAccount: page,
  ZarvikWalletGcashHomePage: page,
  ZarvikWalletGcashRegistration: page,
  ZarvikWalletGcashLinkAccount: page,
  ZarvikWalletGcashUpdate: page,
});
