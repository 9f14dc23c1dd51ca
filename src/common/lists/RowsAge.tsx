import { StyleSheet } from 'react-native';
import { useIsLate } from '../hooks/useIsLate';
import { NotUpToDate } from '../kit/NotUpToDate';

interface RowsAgeProps {
  /** The rows are being read again, and nobody has pulled for it. */
  isReading: boolean;
  /** The last reading has failed. */
  isOld?: boolean;
  onRetry: () => void;
}

/** Stands above rows from the last visit when the new ones take long or have failed. */
export function RowsAge({ isReading, isOld, onRetry }: RowsAgeProps) {
  const isLate = useIsLate(isReading);
  if (!isLate && !isOld) return null;
  return <NotUpToDate isReading={isReading} onRetry={onRetry} style={styles.notice} />;
}

const styles = StyleSheet.create({ notice: { paddingHorizontal: 16 } });
