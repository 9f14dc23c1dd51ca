import { StyleSheet } from 'react-native';
import { useIsLate } from '../hooks/useIsLate';
import { NotUpToDate } from '../kit/NotUpToDate';

interface RowsAgeProps {
  /** They are read again, without somebody having pulled for it. */
  isReading: boolean;
  /** The last reading has failed. */
  isOld?: boolean;
  onRetry: () => void;
}

/** Stands over rows that are still those of the last visit, once the new ones don't come soon. */
export function RowsAge({ isReading, isOld, onRetry }: RowsAgeProps) {
  const isLate = useIsLate(isReading);
  if (!isLate && !isOld) return null;
  return <NotUpToDate isReading={isReading} onRetry={onRetry} style={styles.notice} />;
}

const styles = StyleSheet.create({ notice: { paddingHorizontal: 16 } });
