import type { ZarvikWalletState } from '@/store/zarvikWallet';
import type { MoneyRoute } from '../hooks/useOpenMoneyScreen';

interface MenuItem {
  identifier: string;
  label: string;
  route: MoneyRoute;
}

const MENU: MenuItem[] = [
  { identifier: 'cashIn', label: 'Cash In', route: 'WalletCashInLanding' },
  { identifier: 'fundTransfer', label: 'Cash Out', route: 'ZarvikWalletBankTransferHome' },
  { identifier: 'sendMoney', label: 'Send Money', route: 'ZarvikWalletSendMoneyTransaction' },
  { identifier: 'scanQR', label: 'QR Payment', route: 'ZarvikWalletScanQrHome' },
  { identifier: 'cashOut', label: 'Cash Outs', route: 'ZarvikWalletCashOutOTCHome' },
  { identifier: 'requestMoney', label: 'Request Money', route: 'ZarvikWalletRequestMoney' },
];

export interface ServiceEntry extends MenuItem {
  isEnabled: boolean;
  isMaintenance: boolean;
}

const MAX_IN_ROW = 4;

/**
 * The wallet's available services. If they don't all fit into the row, it leaves space for a button that opens a sheet
 * with all of them. Services in early access count as well, but only show in the sheet.
 */
export function serviceMenu({ appServices, constants }: Pick<ZarvikWalletState, 'appServices' | 'constants'>) {
  const services = new Map(appServices.map((service) => [service.identifier, service]));
  const entries = MENU.flatMap((item): ServiceEntry[] => {
    const service = services.get(item.identifier);
    if (service?.isEnabled || (service?.isEarlyAccess && constants.isEarlyAccess === 'TRUE')) {
      return [{ ...item, isEnabled: service.isEnabled, isMaintenance: service.isMaintenance }];
    }
    const state = service ? 'is hidden' : 'not set';
    console.log(`Menu item ${item.identifier} ${state} in App Services. Do not bypass this validation.`);
    return [];
  });
  const needsSheet = entries.length > MAX_IN_ROW;
  const row = needsSheet ? entries.slice(0, MAX_IN_ROW - 1) : entries;
  return { row: row.filter(({ isEnabled }) => isEnabled), sheet: needsSheet ? entries : [] };
}
