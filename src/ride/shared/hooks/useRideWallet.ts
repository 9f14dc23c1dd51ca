import { useEffect } from 'react';
import { useAccount } from '@/common/wallet/useAccount';
import { useAppSelector } from '@/store';

/** The wallet account, read again when the screen opens, if the person has one. */
export function useRideWallet(options?: Parameters<typeof useAccount>[0]) {
  const hasWallet = useAppSelector((state) => Boolean(state.session.user.zarvikWalletAccountId));
  const { zarwaAccount, getMyAccount, getMyAccountLoading } = useAccount(options);
  useEffect(() => {
    if (hasWallet) getMyAccount();
  }, [hasWallet, getMyAccount]);
  /** Unknown until the account was read for the first time. */
  const balance = zarwaAccount.id ? zarwaAccount.wallet.balance : undefined;
  return { hasWallet, balance, getMyAccount, getMyAccountLoading };
}

export type RideWallet = ReturnType<typeof useRideWallet>;
