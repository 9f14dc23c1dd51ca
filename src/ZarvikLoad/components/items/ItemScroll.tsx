import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import { useVerify } from './VerifyContext';

interface ItemScrollProps {
  loading: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/** The rows of a list of items. Pulling it down drops the selection. */
export function ItemScroll({ loading, onRefresh, children }: ItemScrollProps) {
  const { loadFavorite, setSelectedLoad } = useVerify();
  const isChanging = loadFavorite !== undefined;
  function refresh() {
    setSelectedLoad(undefined);
    onRefresh();
  }
  return (
    <ScrollView
      contentContainerStyle={styles.rows}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      refreshControl={
        <RefreshControl refreshing={loading && !isChanging} onRefresh={refresh} colors={[COLOR.ORANGE]} />
      }
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ rows: { flexGrow: 1 } });
