import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import type { RequestError } from '@/graphql/requestError';
import { Advertisements } from './Advertisements';
import { WalletHomeHeader } from './WalletHomeHeader';
import { WalletRecentTransactions } from './WalletRecentTransactions';

interface WalletLandingPageProps {
  refreshing?: boolean;
  onRefresh: () => void;
  isUpdating: boolean;
  /** Why the last refresh brought no transactions. */
  error?: RequestError;
}

/** The balance stays in sight while the rest scrolls. */
export function WalletLandingPage({ refreshing = false, onRefresh, isUpdating, error }: WalletLandingPageProps) {
  const reading = { isReading: isUpdating, onRetry: onRefresh };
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
        <WalletRecentTransactions error={error} {...reading} />
        <Advertisements refreshing={refreshing} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR.WHITE } });
