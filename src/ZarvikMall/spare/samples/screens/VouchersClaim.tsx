import { CommonActions } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { Separator } from '@/ZarvikMall/components';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { VoucherRow } from '../components/vouchers';
import { FREE_SHIPPING, type MallSampleVoucher } from '../model/sampleData';

const VOUCHERS = [0, 0, 1].map((status) => ({ ...FREE_SHIPPING, status }));

export function ZarvikMallVouchersClaim() {
  useMallHeader('Vouchers');
  const navigation = useAppNavigation();
  const { vouchers: chosen = [], setVouchers } = useParams<'ZarvikMallVouchersClaim'>();

  function claim(voucher: MallSampleVoucher) {
    const vouchers = [...chosen, voucher];
    navigation.setParams({ vouchers });
    setVouchers?.(vouchers);
    // Goes back to the open checkout, because a new one would have nothing to buy.
    const hasCheckout = navigation.getState().routes.some(({ name }) => name === 'ZarvikMallCheckout');
    if (hasCheckout) navigation.dispatch(CommonActions.navigate('ZarvikMallCheckout', { vouchers }));
    else navigation.goBack();
  }

  return (
    <ScrollView style={styles.screen}>
      {VOUCHERS.map((voucher, index) => {
        const isClaimed = voucher.status === 1;
        return (
          <Pressable key={index} onPress={() => claim(voucher)} disabled={isClaimed} accessibilityRole="button">
            <Separator />
            <VoucherRow {...voucher}>
              <Text style={[styles.tag, isClaimed && styles.claimed]}>{isClaimed ? 'Claimed' : 'Claim'}</Text>
            </VoucherRow>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: MALL_COLOR.WHITE },
  tag: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 11,
    color: MALL_COLOR.WHITE,
    backgroundColor: MALL_COLOR.ORANGE,
  },
  claimed: { color: MALL_COLOR.ORANGE, backgroundColor: MALL_COLOR.PALE_ORANGE },
});
