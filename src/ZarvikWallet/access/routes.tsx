import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/wallet/kit/walletHeader';
import type { RecoveryRecord } from './recovery';

/** Where the reset of a PIN ends is decided by who started it, so these travel along. */
interface Opener {
  event?: string;
  category?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletCreatePin:
        | { amount?: number; onCashIn?: () => void; setUpTpinCallBack?: () => void; walletinfo?: unknown }
        | undefined;
      ZarvikWalletMPINCreate: { errorMessage?: string; walletinfo?: unknown } | undefined;
      ZarvikWalletRecoverPin: { type: 'TPIN' | 'MPIN' } & Opener;
      /** `otp` is the code that was accepted; it stands in for the old PIN. */
      ZarvikWalletUpdatePin: { otp: string } & Opener;
      ZarvikWalletMPINUpdate: { otp: string } & Opener;
      ZarvikWalletAccountRecovery: { data: RecoveryRecord[] };
    }
  }
}

/** Back means the step before, and after the last one the way on: a swipe would leave them all. */
const pinSteps = { gestureEnabled: false };

export const AccessRoutes = routeGroup({
  ZarvikWalletLoginPage: {
    load: () => import('./screens/ZarvikWalletLoginPage').then((m) => m.ZarvikWalletLoginPage),
  },
  ZarvikWalletRestricted: {
    load: () => import('./screens/ZarvikWalletRestricted').then((m) => m.ZarvikWalletRestricted),
  },
  ZarvikWalletCreatePin: {
    load: () => import('./screens/ZarvikWalletCreatePin').then((m) => m.ZarvikWalletCreatePin),
    options: pinSteps,
  },
  ZarvikWalletMPINCreate: {
    load: () => import('./screens/ZarvikWalletMPINCreate').then((m) => m.ZarvikWalletMPINCreate),
    options: pinSteps,
  },
  ZarvikWalletUpdatePin: {
    load: () => import('./screens/ZarvikWalletUpdatePin').then((m) => m.ZarvikWalletUpdatePin),
    options: pinSteps,
  },
  ZarvikWalletMPINUpdate: {
    load: () => import('./screens/ZarvikWalletMPINUpdate').then((m) => m.ZarvikWalletMPINUpdate),
    options: pinSteps,
  },
  ZarvikWalletRecoveryMethods: {
    load: () => import('./screens/ZarvikWalletRecoveryMethods').then((m) => m.ZarvikWalletRecoveryMethods),
    options: walletHeader,
  },
  ZarvikWalletRecoverPin: {
    load: () => import('./screens/ZarvikWalletRecoverPin').then((m) => m.ZarvikWalletRecoverPin),
    options: walletHeader,
  },
  ZarvikWalletAccountRecovery: {
    load: () => import('./screens/ZarvikWalletAccountRecovery').then((m) => m.ZarvikWalletAccountRecovery),
    options: walletHeader,
  },
});
