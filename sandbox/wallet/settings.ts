import type { Resolvers } from '../service.ts';

const SETTINGS: [key: string, value: string, description: string, unit?: string][] = [
  ['logoutSessionMinutes', '5', 'Time without a touch after which the wallet closes', 'minutes'],
  ['androidFlagSecure', '1', 'No screenshots of wallet screens'],
  ['isPinCodeCheckingEnabled', '0', 'Only phones with a screen lock'],
  ['isEarlyAccess', 'FALSE', 'Services that are open to early access'],
  ['isFundTransferEnabled', '1', 'Transfers to banks'],
  ['isFundTransferEnrolledAccountEnabled', '1', 'Transfers to saved bank accounts'],
  ['UbFundTransferType', 'api', 'How transfers reach the bank'],
  ['zarvikwalletSupportEmail', 'wallet@zarvik.example', 'Where people write for help'],
];

/** The shortcuts of the wallet home. One whose screens are not built yet is under maintenance. */
const SERVICES: [identifier: string, displayName: string, isBuilt: boolean][] = [
  ['cashIn', 'Cash In', false],
  ['fundTransfer', 'Cash Out', false],
  ['sendMoney', 'Send Money', false],
  ['scanQR', 'QR Payment', false],
  ['cashOut', 'Cash Outs', false],
  ['requestMoney', 'Request Money', false],
];

export const settingsResolvers: Resolvers = {
  getGlobalSettings: () =>
    SETTINGS.map(([settingKey, keyValue, description, unit = null], index) => ({
      id: String(index + 1),
      description,
      settingKey,
      keyValue,
      unit,
      status: 1,
    })),

  getAppServices: () =>
    SERVICES.map(([identifier, displayName, isBuilt], index) => ({
      id: String(index + 1),
      service: identifier,
      displayName,
      identifier,
      isEnabled: true,
      isEarlyAccess: false,
      isMaintenance: !isBuilt,
    })),

  /** The history screens that the wallet's settings list. */
  getAppServiceLogs: () => [],
};
