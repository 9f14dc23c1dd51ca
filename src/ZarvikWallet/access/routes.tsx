import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { LinkableAccount } from '@/graphql/enterprise/linkAccount';
import type { CashInTopUpParams } from '../routes';
import type { PinType } from './model/pinRules';
import type { AnsweredQuestion } from './model/recovery';

/** Where the user started to reset a PIN. This decides which screen opens afterwards. */
interface PinResetOrigin {
  event?: string;
  category?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletCreatePin: (CashInTopUpParams & { setUpTpinCallBack?: () => void; walletinfo?: unknown }) | undefined;
      ZarvikWalletMPINCreate: { errorMessage?: string; walletinfo?: unknown } | undefined;
      ZarvikWalletRecoverPin: { type: PinType } & PinResetOrigin;
      /** `otp` is the code that the service has accepted. It replaces the old PIN in the request. */
      ZarvikWalletUpdatePin: { otp: string } & PinResetOrigin;
      ZarvikWalletMPINUpdate: { otp: string } & PinResetOrigin;
      ZarvikWalletAccountRecovery: { data: AnsweredQuestion[] };
      ZarvikWalletAccountRecoverySetup: undefined;
      ZarvikWalletLinkAccount: { zarwaAccount: LinkableAccount };
    }
  }
}

/** These screens have several steps. "Back" returns to the previous step, but a swipe would close the whole screen. */
const pinSteps = { gestureEnabled: false };

export const AccessRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletLoginPage: {},
  ZarvikWalletRestricted: {},
  ZarvikWalletCreatePin: { options: pinSteps },
  ZarvikWalletMPINCreate: { options: pinSteps },
  ZarvikWalletUpdatePin: { options: pinSteps },
  ZarvikWalletMPINUpdate: { options: pinSteps },
  ZarvikWalletRecoveryMethods: { options: walletHeader },
  ZarvikWalletRecoverPin: { options: walletHeader },
  ZarvikWalletAccountRecovery: { options: walletHeader },
  ZarvikWalletAccountRecoverySetup: { options: walletHeader },
  ZarvikWalletLinkAccount: { options: walletHeader },
});
