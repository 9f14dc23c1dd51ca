import { Image, StyleSheet, View } from 'react-native';
import { Divider } from '@/common/kit/Divider';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { Chevron, Icon } from '@/delivery/components/Icon';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';

interface PromoCodeFormProps {
  value: string;
  onChange: (value: string) => void;
}

export function PromoCodeForm({ value, onChange }: PromoCodeFormProps) {
  return (
    <CustomTextInput
      label="Promo Code"
      placeholder="ex. ZARVIK2020"
      autoCapitalize="characters"
      value={value}
      onChangeText={onChange}
    />
  );
}

interface DeliveryVouchersRowProps {
  selectedVoucher: VoucherRecord | null;
  setSelectedVoucher: (voucher: VoucherRecord | null) => void;
}

export function DeliveryVouchersRow({ selectedVoucher, setSelectedVoucher }: DeliveryVouchersRowProps) {
  const navigation = useAppNavigation();
  const chooseOrClearVoucher = () =>
    selectedVoucher ? setSelectedVoucher(null) : navigation.navigate('DeliveryVouchers', { setSelectedVoucher });
  return (
    <View>
      <Divider size={8} />
      <View style={[styles.row, styles.vouchers]}>
        <Image source={require('@/delivery/spare/assets/Voucher.png')} style={styles.voucher} aria-hidden />
        <Text style={[styles.title, styles.texts]}>Vouchers</Text>
        <ThrottledOpacity onPress={chooseOrClearVoucher} style={[styles.choice, selectedVoucher && styles.chip]}>
          <Text numberOfLines={1} style={styles.choiceText}>
            {selectedVoucher?.name ?? 'Select or Enter Code'}
          </Text>
          {selectedVoucher ? <Icon name="times" size={13} color={COLOR.ORANGE} /> : <Chevron />}
        </ThrottledOpacity>
      </View>
      <Divider size={8} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: FONT.BOLD, color: SUPER_APP_THEME.COLOR.ALMOST_BLACK },
  vouchers: { paddingHorizontal: SIZE.MARGIN, paddingVertical: 8 },
  voucher: { width: 24, height: 24 },
  choice: { maxWidth: '60%', height: 36, flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: { paddingHorizontal: 12, borderWidth: 1, borderColor: COLOR.ORANGE, borderRadius: 18 },
  choiceText: { flexShrink: 1, color: COLOR.ORANGE },
});
