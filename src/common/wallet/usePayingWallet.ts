import { useCallback, useEffect } from 'react';
import { useAccount } from './useAccount';
import { useWalletBalance } from './useWalletBalance';

/**
 * The wallet that a screen pays from, read again when it opens unless the one before `hasRead` it. That only helps, so
 * nobody is told when it fails.
 */
export function usePayingWallet({ hasRead = false } = {}) {
  const wallet = useWalletBalance();
  const { getMyAccount, getMyAccountLoading: isReading } = useAccount({ isOnErrorAlert: false });
  const { hasWallet } = wallet;
  const readAccount = useCallback(() => {
    if (hasWallet) getMyAccount();
  }, [hasWallet, getMyAccount]);
  useEffect(() => {
    if (!hasRead) readAccount();
  }, [hasRead, readAccount]);
  return { ...wallet, isReading, readAccount };
}

export type PayingWallet = ReturnType<typeof usePayingWallet>;
