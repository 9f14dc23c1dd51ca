import { StyleSheet, View } from 'react-native';
import { useTimeout } from '@/common/hooks/useTimeout';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { Loading } from '@/ZarvikMall/components';
import { MALL_COLOR } from '@/ZarvikMall/theme';

/** Shown briefly between two checkouts. */
export function ZarvikMallEmptyCheckout() {
  const navigation = useAppNavigation();
  const params = useParams<'ZarvikMallEmptyCheckout'>();
  useHardwareBack(() => {});
  useTimeout(() => navigation.replace('ZarvikMallCheckout', params), 300);
  return (
    <View style={styles.screen}>
      <Loading />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
});
