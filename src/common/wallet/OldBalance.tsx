import type { StyleProp, ViewStyle } from 'react-native';
import { NotUpToDate } from '../kit/NotUpToDate';
import { useAreOld } from './knownFigures';
import { useAccount } from './useAccount';
import { useWalletBalance } from './useWalletBalance';

/**
 * Stands beside a balance of the wallet, as long as that balance may be older than the last payment. Don't put it
 * inside a row that can be pressed, because its "Retry" would catch the finger.
 */
export function OldBalance({ style }: { style?: StyleProp<ViewStyle> }) {
  const { getMyAccount, getMyAccountLoading } = useAccount({ isOnErrorAlert: false });
  const { hasWallet } = useWalletBalance();
  const isOld = useAreOld('balance');
  if (!hasWallet || !isOld) return null;
  return <NotUpToDate isReading={getMyAccountLoading} onRetry={getMyAccount} style={style} />;
}
