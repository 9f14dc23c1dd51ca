import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { usePull } from '@/common/hooks/usePull';
import { ROWS_END, RowsAge } from '@/common/lists/RowsAge';
import { COLOR } from '@/common/theme/standard';
import { useVerify } from './VerifyContext';

interface ItemScrollProps {
  loading: boolean;
  /** The last reading has failed. */
  isOld: boolean;
  onRefresh: () => unknown;
  children: ReactNode;
}

/** The rows of a list of items. Pulling it down drops the selection. */
export function ItemScroll({ loading, isOld, onRefresh, children }: ItemScrollProps) {
  const { setSelectedLoad } = useVerify();
  const pull = usePull(async () => {
    setSelectedLoad(undefined);
    await onRefresh();
  });
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.rows}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        refreshControl={<RefreshControl {...pull} colors={[COLOR.ORANGE]} />}
      >
        {children}
      </ScrollView>
      <RowsAge isReading={loading && !pull.refreshing} isOld={isOld} onRetry={onRefresh} />
    </>
  );
}

const styles = StyleSheet.create({ rows: { flexGrow: 1, paddingBottom: ROWS_END } });
