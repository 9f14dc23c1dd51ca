import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useIsLate } from '@/common/hooks/useIsLate';
import { ROWS_END, RowsAge } from '@/common/lists/RowsAge';
import { COLOR } from '@/common/theme/standard';
import { useAreOld } from '@/common/wallet/knownFigures';
import { Advertisements } from './Advertisements';
import { WalletHomeHeader } from './WalletHomeHeader';
import { type RecentTransactions, WalletRecentTransactions } from './WalletRecentTransactions';

interface WalletLandingPageProps extends RecentTransactions {
  refreshing?: boolean;
  onRefresh: () => void;
  isUpdating: boolean;
}

/** The balance stays in sight while the rest scrolls. */
export function WalletLandingPage({ refreshing = false, onRefresh, isUpdating, ...recent }: WalletLandingPageProps) {
  const areOld = useAreOld('transactions');
  const isReading = isUpdating && !refreshing;
  const isLate = useIsLate(isReading);
  return (
    <>
      <ScrollView
        style={styles.page}
        stickyHeaderIndices={[0]}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[COLOR.YELLOW]} />}
      >
        <WalletHomeHeader isReading={isUpdating} isLate={isLate} onRetry={onRefresh} />
        <View>
          <WalletRecentTransactions {...recent} onRetry={onRefresh} />
          <Advertisements refreshing={refreshing} />
        </View>
      </ScrollView>
      {recent.transactions && <RowsAge isReading={isReading} isOld={areOld} onRetry={onRefresh} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { paddingBottom: ROWS_END },
});
