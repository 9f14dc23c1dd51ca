/** Bearer tokens, signatures, and what was set aside for payments: kept in the phone's secure store. */
export const SECRET_KEYS: ReadonlySet<string> = new Set([
  'accessToken',
  'zarvikWalletAuthenticationToken',
  'zarvikWalletEnterpriseToken',
  'zarvikWalletAccountToken',
  'OPEN_PAYMENTS',
  'ZarvikMallUser',
]);
