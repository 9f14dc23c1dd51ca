import { StyleSheet } from 'react-native';
import { useIsLate } from '../hooks/useIsLate';
import { NotUpToDate } from '../kit/NotUpToDate';
import { COLOR } from '../theme/standard';

interface RowsAgeProps {
  /** The rows are being read again, and nobody has pulled for it. */
  isReading: boolean;
  /** The last reading has failed. */
  isOld?: boolean;
  onRetry: () => void;
}

/** The room that a list leaves below its last row. */
export const ROWS_END = 44;

/**
 * Goes below a list, and tells that its rows are from the last visit when the new ones take long or have failed. It
 * lies over the list's lower edge, so that nothing moves under the finger when it comes and goes.
 */
export function RowsAge({ isReading, isOld, onRetry }: RowsAgeProps) {
  const isLate = useIsLate(isReading);
  if (!isLate && !isOld) return null;
  return <NotUpToDate isReading={isReading} onRetry={onRetry} style={styles.notice} />;
}

const styles = StyleSheet.create({
  notice: {
    height: ROWS_END,
    marginTop: -ROWS_END,
    paddingHorizontal: 16,
    boxShadow: `0 -1px 0 ${COLOR.LIGHT}`,
    backgroundColor: COLOR.WHITE,
  },
});
