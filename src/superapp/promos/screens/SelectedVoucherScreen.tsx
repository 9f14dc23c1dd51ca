import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/common/kit/Button';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { Header } from '@/common/presets/superapp/Header';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { SuccessVoucherClaimedModal } from '@/common/vouchers/SuccessVoucherClaimedModal';
import { useClaimVoucher } from '@/common/vouchers/useClaimVoucher';
import { isClaimable } from '@/common/vouchers/voucherOrder';
import { ZARVIK_WALLET_VOUCHER_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { useRequest } from '@/graphql/useRequest';
import { GET_VOUCHER } from '@/graphql/vouchers/vouchers';

/** What one voucher gives, and on which terms. */
export function SelectedVoucherScreen() {
  const navigation = useAppNavigation();
  const { id } = useParams<'SelectedVoucherScreen'>();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [load, { data, loading }] = useRequest(GET_VOUCHER, { client: ZARVIK_WALLET_VOUCHER_CLIENT, onError });
  const refresh = useCallback(() => void load({ input: { id } }), [load, id]);
  useFocusEffect(refresh);
  const { claim, claiming, claimed } = useClaimVoucher(refresh);
  const voucher = data?.getVoucher;

  function use() {
    navigation.pop(3);
    navigation.push('ZarvikGoLanding');
  }

  return (
    <View style={styles.screen}>
      <Header navigation={navigation} title={voucher?.name ?? ''} />
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          source={require('@/assets/images/promos/GoVoucher.png')}
          style={{ width: '100%', height: height * 0.17 }}
          resizeMode="contain"
          aria-hidden
        />
        {voucher && (
          <>
            <Text style={styles.description}>{voucher.description}</Text>
            <Text style={styles.title} accessibilityRole="header">
              Promo Terms and Conditions
            </Text>
            <Text style={styles.policies}>{voucher.policies}</Text>
          </>
        )}
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + 12 }]}>
        {loading ? (
          <LoadingIndicator isLoading />
        ) : voucher && isClaimable(voucher) ? (
          <Button label="Claim" onPress={() => claim(voucher.id)} />
        ) : (
          <Button label="Use" kind="outline" onPress={use} />
        )}
      </View>
      <AlertOverlay visible={claiming} />
      <SuccessVoucherClaimedModal isVissible={claimed} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { padding: SIZE.MARGIN, gap: 12 },
  description: { fontSize: FONT_SIZE.L, lineHeight: 22 },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, marginTop: 8 },
  policies: { lineHeight: 21 },
  foot: { minHeight: 74, justifyContent: 'center', paddingHorizontal: SIZE.MARGIN, paddingTop: 12 },
});
