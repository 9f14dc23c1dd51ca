import type { StyleProp, ViewStyle } from 'react-native';
import { NotUpToDate } from '../kit/NotUpToDate';
import { useAreOld } from './knownFigures';
import { useAccount } from './useAccount';

/** Stands beside a balance of the wallet, for as long as it may be from before the last payment. */
export function OldBalance({ style }: { style?: StyleProp<ViewStyle> }) {
  const { getMyAccount, getMyAccountLoading } = useAccount({ isOnErrorAlert: false });
  if (!useAreOld('balance')) return null;
  return <NotUpToDate isReading={getMyAccountLoading} onRetry={getMyAccount} style={style} />;
}
