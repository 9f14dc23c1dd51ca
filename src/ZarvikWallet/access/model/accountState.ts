import type { RouteParams } from '@/common/navigation/types';
import type { WalletAccount } from '@/store/zarvikWallet';

/** The parameters of the screen that replaces the login if the account can't be used. Null if it can. */
export function restrictionOf(account: WalletAccount): RouteParams<'ZarvikWalletRestricted'> | null {
  const status = Number(account.status);
  if (account.isDormant || status === 2) return { component: 'blockedAccount', data: { account } };
  if (status === 3) return { component: 'onHold' };
  if (status === 0) return { component: 'deletedAccount' };
  if (!account.mpinCode) return { component: 'approvedRegistration' };
  return null;
}
