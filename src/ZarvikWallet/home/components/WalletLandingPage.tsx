import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useIsLate } from '@/common/hooks/useIsLate';
import { COLOR } from '@/common/theme/standard';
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
  const reading = {
    isReading: isUpdating,
    isLate: useIsLate(isUpdating && !refreshing),
    onRetry: onRefresh,
  };
  return (
    <ScrollView
      style={styles.page}
      stickyHeaderIndices={[0]}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[COLOR.YELLOW]} />}
    >
      <WalletHomeHeader {...reading} />
      <View>
        <WalletRecentTransactions {...recent} {...reading} />
        <Advertisements refreshing={refreshing} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR.WHITE } });
