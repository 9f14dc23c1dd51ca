/** These lie in the phone's secure store: tokens, signatures and open payments. */
export const SECRET_KEYS: ReadonlySet<string> = new Set([
  'accessToken',
  'zarvikWalletAuthenticationToken',
  'zarvikWalletEnterpriseToken',
  'zarvikWalletAccountToken',
  'OPEN_PAYMENTS',
  'ZarvikMallUser',
]);
