import type { StyleProp, ViewStyle } from 'react-native';
import { NotUpToDate } from '../kit/NotUpToDate';
import { useAreOld } from './knownFigures';
import { useAccount } from './useAccount';
import { useWalletBalance } from './useWalletBalance';

/**
 * Stands beside a balance of the wallet, for as long as it may be from before the last payment. Not inside a row that is
 * pressed: its Retry would catch the finger.
 */
export function OldBalance({ style }: { style?: StyleProp<ViewStyle> }) {
  const { getMyAccount, getMyAccountLoading } = useAccount({ isOnErrorAlert: false });
  const { hasWallet } = useWalletBalance();
  const isOld = useAreOld('balance');
  if (!hasWallet || !isOld) return null;
  return <NotUpToDate isReading={getMyAccountLoading} onRetry={getMyAccount} style={style} />;
}
