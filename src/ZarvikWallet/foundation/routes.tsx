import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';

interface ValidatorParams<Proof> {
  /** Gets every accepted PIN or full code. While a returned promise is open, the payment is under way. */
  callBackFunc?: (proof: Proof & { data: any }) => unknown;
  /** Handed back to `callBackFunc` as it is. */
  data?: unknown;
  /** Stands under the digits until they change. */
  errorMessage?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletTPINValidator: ValidatorParams<{ pinCode: string }> & {
        /** What to say in place of "Transaction Failed" when the PIN can't be checked, if the payment may stand. */
        failureWords?: () => { title: string; message: string } | undefined;
      };
      ZarvikWalletOTPValidator: ValidatorParams<{ Otp: string }> & {
        /** Has a new code sent; the caller then opens the screen again with a new `callBackFunc`. */
        resendRequest?: () => void;
      };
    }
  }
}

export const FoundationRoutes = routeGroup(() => import('./screens'), {
  ZarvikWalletTPINValidator: {},
  ZarvikWalletOTPValidator: {},
  ZarvikWalletTermsConditions: { options: walletHeader },
});
