import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTimeout } from '../hooks/useTimeout';
import { NotUpToDate } from '../kit/NotUpToDate';

/** On a good line the new rows are there before anybody has read the old ones. */
const SOON = 1500;

interface RowsAgeProps {
  /** They are read again, without somebody having pulled for it. */
  isReading: boolean;
  /** The last reading has failed. */
  isOld?: boolean;
  onRetry: () => void;
}

/** Stands over rows that are still those of the last visit, once the new ones don't come soon. */
export function RowsAge({ isReading, isOld, onRetry }: RowsAgeProps) {
  const [isLate, setLate] = useState(false);
  if (isLate && !isReading) setLate(false);
  useTimeout(() => setLate(true), SOON, { subject: isReading });
  if (!isLate && !isOld) return null;
  return <NotUpToDate isReading={isReading} onRetry={onRetry} style={styles.notice} />;
}

const styles = StyleSheet.create({ notice: { paddingHorizontal: 16 } });
