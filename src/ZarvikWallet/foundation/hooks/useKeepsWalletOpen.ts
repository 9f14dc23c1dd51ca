import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { lastActivity } from '@/common/kit/lastActivity';
import { walletLock } from '../model/walletLock';

/** For a wallet screen that never locks: whoever works on it finds the others still open. */
export function useKeepsWalletOpen() {
  useFocusEffect(
    useCallback(() => {
      walletLock.keepOpen();
      return lastActivity.subscribe(walletLock.keepOpen);
    }, []),
  );
}
