import { useCallback, useLayoutEffect } from 'react';
import { useRefocus } from '@/utils/useRefocus';
import { hasJustReadBalance, useAreOld } from './knownFigures';
import { useAccount } from './useAccount';
import { useWalletBalance } from './useWalletBalance';

interface PayingWalletOptions {
  /** The screen before has just read it. */
  hasRead?: boolean;
  /** Read again whenever the screen comes back to the front, and not only when it may be old by then. */
  rereads?: boolean;
}

/**
 * The wallet that a screen pays from, read when it opens, unless that has just been done, and at every press that asks
 * for it. That only helps, so nobody is told when it fails.
 */
export function usePayingWallet({ hasRead = false, rereads = false }: PayingWalletOptions = {}) {
  const wallet = useWalletBalance();
  const account = useAccount({ isOnErrorAlert: false });
  const { getMyAccount, getMyAccountLoading: isReading } = account;
  const { hasWallet } = wallet;
  const readAccount = useCallback(() => {
    if (hasWallet) getMyAccount();
  }, [hasWallet, getMyAccount]);
  // What stands in for the balance meanwhile shows at once.
  useLayoutEffect(() => {
    if (!hasRead && !hasJustReadBalance()) readAccount();
  }, [hasRead, readAccount]);
  const isOld = useAreOld('balance');
  useRefocus(() => (rereads || (isOld && !isReading)) && readAccount());
  return { ...wallet, isReading, readAccount };
}

export type PayingWallet = ReturnType<typeof usePayingWallet>;
