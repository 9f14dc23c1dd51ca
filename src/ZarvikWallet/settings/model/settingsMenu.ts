import type { RouteName } from '@/common/navigation/types';
import type { ZarvikWalletState } from '@/store/zarvikWallet';

interface MenuRow {
  label: string;
  route: RouteName;
  params?: object;
}

interface MenuSource {
  account: Pick<ZarvikWalletState, 'pinCode' | 'isPep' | 'person'>;
  logs: readonly { id: string; displayName: string; screenName: string | null }[];
  /** The routes of this version of the app. The service may name screens that it doesn't have. */
  routeNames: readonly string[];
}

export function settingsMenu({ account, logs, routeNames }: MenuSource): { title: string; rows: MenuRow[] }[] {
  const highestLevel = account.isPep ? 2 : 3;
  const mayUpgrade = Number(account.person.accountType.level ?? 0) < highestLevel;
  const upgrade: MenuRow = { label: 'Upgrade Account', route: 'ZarvikWalletUpgradeAccount' };
  return [
    {
      title: 'Security',
      rows: [
        { label: 'Change MPIN', route: 'ZarvikWalletMPINCreate' },
        { label: account.pinCode ? 'Change TPIN' : 'Setup TPIN', route: 'ZarvikWalletCreatePin' },
      ],
    },
    {
      title: 'Account',
      rows: [
        { label: 'Account Summary Limits', route: 'ZarvikWalletAccountLimit' },
        { label: 'Payment Chart', route: 'ZarvikWalletPaymentChart' },
        ...(mayUpgrade ? [upgrade] : []),
        { label: 'User Level and Transaction Limit', route: 'ZarvikWalletTransactionLimit' },
      ],
    },
    {
      title: 'Help Centre',
      rows: [
        { label: 'Contact Us', route: 'ZarvikWalletHelpCentreContactUs' },
        { label: 'Security and Privacy', route: 'ZarvikWalletHelpCentreSecurityPrivacy' },
        { label: 'Terms and Conditions', route: 'ZarvikWalletTermsConditions' },
      ],
    },
    {
      title: 'Logs',
      rows: logs.map(({ id, displayName, screenName }) => ({
        label: displayName,
        route: (routeNames.find((name) => name === screenName) ?? 'ZarvikWalletSettingsLogs') as RouteName,
        params: { appServiceLogId: id, title: displayName },
      })),
    },
    {
      title: 'Account Recovery',
      rows: [{ label: 'Account Recovery Setup', route: 'ZarvikWalletAccountRecoverySetup' }],
    },
  ];
}
