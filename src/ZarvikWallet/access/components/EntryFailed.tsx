import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR } from '@/common/theme/standard';
import { HeaderBack } from '@/common/wallet/kit/headers';
import { SomethingWentWrong } from '@/common/wallet/kit/status';
import type { RequestError } from '@/graphql/requestError';

/** The wallet can't open for now: another try, or back to where it was opened from. */
export function EntryFailed({ error, onRefetch }: { error: RequestError; onRefetch: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <HeaderBack />
      <SomethingWentWrong error={error} onRefetch={onRefetch} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR.WHITE } });
