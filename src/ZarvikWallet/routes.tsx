import type { routeGroup } from '@/common/navigation/routeGroup';
import { FoundationRoutes } from './foundation/routes';

declare global {
  namespace ReactNavigation {
    /** The screens that are opened from outside their area. Each area declares its own further ones. */
    interface RootParamList {
      ZarvikWalletLoginPage: { action?: string; transactionId?: string } | undefined;
      ZarvikWalletHomePage: undefined;
      ZarvikWalletRestricted: {
        /** Which state of the account it explains: "noPin", "blockedAccount", ... */
        component?: string;
        data?: unknown;
        showPrompt?: boolean;
        walletinfo?: unknown;
        amount?: number;
        onCashIn?: () => void;
        setUpTpinCallBack?: () => void;
      };
      ZarvikWalletPaymentOptions: { amount?: number; onCashIn?: () => void } | undefined;
      ZarvikWalletRecoveryMethods: { type: 'TPIN' | 'MPIN'; event?: string; category?: string };
      ZarvikWalletBalanceInfo: undefined;
      ZarvikWalletSettings: undefined;
      ZarvikWalletTermsConditions: undefined;
    }
  }
}

type RouteGroup = ReturnType<typeof routeGroup>;

const AREAS: RouteGroup[] = [FoundationRoutes];

export const ZarvikWalletRouteGroups: RouteGroup = (stack) => AREAS.flatMap((area) => area(stack));
