import { useEffect } from 'react';
import { useAccount } from '@/common/wallet/useAccount';
import { store } from '@/store';

/** The wallet account, read again when the screen opens, if the person has one. */
export function useRideWallet() {
  const { zarwaAccount, getMyAccount, getMyAccountLoading } = useAccount();
  useEffect(() => {
    if (store.getState().session.user.zarvikWalletAccountId) getMyAccount();
  }, [getMyAccount]);
  return { zarwaAccount, getMyAccount, getMyAccountLoading };
}

export type RideWallet = ReturnType<typeof useRideWallet>;
