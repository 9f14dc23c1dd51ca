import { joinGroups } from '@/common/navigation/routeGroup';
import { AccessRoutes } from './access/routes';
import { CashRoutes } from './cash/routes';
import { FoundationRoutes } from './foundation/routes';
import { HomeRoutes } from './home/routes';
import { LogRoutes } from './logs/routes';
import { NotificationRoutes } from './notifications/routes';
import { SettingsRoutes } from './settings/routes';
import { SpareRoutes } from './spare/routes';
import { TransferRoutes } from './transfers/routes';
import { VerificationRoutes } from './verification/routes';

/** With these any service has the wallet topped up. */
export interface CashInTopUpParams {
  /** In pesos; the amount field starts with it. */
  amount?: number;
  /** Runs once, with the wallet's total in pesos, just before the screen that asked is in front again. */
  onCashIn?: (wallet: { balance: number }) => void;
}

interface RestrictedScreenParams extends CashInTopUpParams {
  /** Which state of the account it explains: "noPin", "blockedAccount", ... */
  component?: string;
  data?: unknown;
  showPrompt?: boolean;
  walletinfo?: unknown;
  setUpTpinCallBack?: () => void;
}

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
      ZarvikWalletRestricted: RestrictedScreenParams;
      ZarvikWalletPaymentOptions: CashInTopUpParams | undefined;
      ZarvikWalletRecoveryMethods: { type: 'TPIN' | 'MPIN'; event?: string; category?: string };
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
  CashRoutes,
  NotificationRoutes,
  SettingsRoutes,
  TransferRoutes,
  VerificationRoutes,
  SpareRoutes,
);
