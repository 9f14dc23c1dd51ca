import type { RouteParams } from '@/common/navigation/types';
import type { WalletAccount } from '@/store/zarvikWallet';

/** The state screen that an account is shown instead of its login; null when nothing stands in the way. */
export function restrictionOf(account: WalletAccount): RouteParams<'ZarvikWalletRestricted'> | null {
  const status = Number(account.status);
  if (account.isDormant || status === 2) return { component: 'blockedAccount', data: { account } };
  if (status === 3) return { component: 'onHold' };
  if (status === 0) return { component: 'deletedAccount' };
  if (!account.mpinCode) return { component: 'approvedRegistration' };
  return null;
}
