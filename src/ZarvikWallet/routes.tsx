import { joinGroups } from '@/common/navigation/routeGroup';
import { AccessRoutes } from './access/routes';
import { FoundationRoutes } from './foundation/routes';
import { HomeRoutes } from './home/routes';
import { LogRoutes } from './logs/routes';
import { NotificationRoutes } from './notifications/routes';
import { SettingsRoutes } from './settings/routes';
import { TransferRoutes } from './transfers/routes';
import { UnbuiltWalletRoutes } from './unbuiltRoutes';
import { VerificationRoutes } from './verification/routes';

declare global {
  namespace ReactNavigation {
    /** The screens that are opened from outside their area. Each area declares its own further ones. */
    interface RootParamList {
      ZarvikWalletLoginPage: { action?: string; transactionId?: string } | undefined;
      ZarvikWalletHomePage:
        | {
            /** The transaction of the push notification that opened the wallet. */
            notificationDetails?: { action?: string; transactionId: string };
          }
        | undefined;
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

export const ZarvikWalletRouteGroups = joinGroups(
  FoundationRoutes,
  AccessRoutes,
  HomeRoutes,
  LogRoutes,
  NotificationRoutes,
  SettingsRoutes,
  TransferRoutes,
  VerificationRoutes,
  UnbuiltWalletRoutes,
);
