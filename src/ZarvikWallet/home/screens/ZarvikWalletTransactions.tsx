import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { TransactionLog } from '@/common/presets/wallet/TransactionLog';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR } from '@/common/theme/standard';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { useTransactions } from '../hooks/useTransactions';

export function ZarvikWalletTransactions() {
  const { transactions, hasMore, loading, refresh, readOn } = useTransactions();
  useWalletHeader({ title: 'Transactions' });

  if (loading && transactions.length === 0) return <LoadingIndicator isLoading isFlex />;
  return (
    <CheckIdleState>
      <FlatList
        data={transactions}
        keyExtractor={({ node }) => node.id}
        renderItem={({ item, index }) => <TransactionLog transaction={item} index={index} data={transactions} />}
        ListFooterComponent={<LoadingIndicator isLoading={hasMore} size="small" />}
        onEndReached={readOn}
        onEndReachedThreshold={0.5}
        refreshControl={<RefreshControl refreshing={loading} onRefresh={refresh} colors={[COLOR.YELLOW]} />}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: COLOR.WHITE },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
});
