/** Bearer tokens: kept in the phone's secure store instead of plain storage. */
export const SECRET_KEYS: ReadonlySet<string> = new Set([
  'accessToken',
  'zarvikWalletAuthenticationToken',
  'zarvikWalletEnterpriseToken',
  'zarvikWalletAccountToken',
]);
