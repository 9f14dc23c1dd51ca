import { StyleSheet } from 'react-native';
import { PagedList } from '@/common/lists/PagedList';
import { TransactionLog } from '@/common/presets/wallet/TransactionLog';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR } from '@/common/theme/standard';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { useTransactions } from '../hooks/useTransactions';

export function ZarvikWalletTransactions() {
  const pages = useTransactions();
  useWalletHeader({ title: 'Transactions' });
  return (
    <CheckIdleState>
      <PagedList
        // A refresh that fails leaves the rows where they are.
        pages={pages.isLoaded ? { ...pages, error: undefined } : pages}
        keyExtractor={({ node }) => node.id}
        renderItem={({ item, index }) => <TransactionLog transaction={item} index={index} data={pages.rows} />}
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
