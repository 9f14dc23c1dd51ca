import { StyleSheet } from 'react-native';
import { TextInput } from '@/common/kit/TextInput';
import type { FoodVoucher } from '@/graphql/food/vouchers';
import { useAppSelector } from '@/store';
import { toCapitals } from '@/utils/inputFilters';
import { Heading, Link, PictureIcon, Row, Section, Small, sharedStyles } from '@/ZarvikFood/components/primitives';
import { VoucherChip } from '@/ZarvikFood/components/VoucherChipList';
import { FoodImages } from '@/ZarvikFood/images';
import { isAutomatic, vouchersWithDishInCart } from '@/ZarvikFood/model/vouchers';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { useVoucherEntry } from '../hooks/useVoucherEntry';
import type { CheckoutOrder } from '../model/checkoutOrder';

interface CartVoucherProps {
  order: CheckoutOrder;
  errorVoucherMessage: string;
  setErrorVoucherMessage: (message: string) => void;
}

export function CartVoucher({ order, errorVoucherMessage, setErrorVoucherMessage }: CartVoucherProps) {
  const { code, changeCode, apply, remove } = useVoucherEntry(order, setErrorVoucherMessage);
  const allVouchers = useAppSelector((state) => state.zarvikFood.promotionVoucher);
  const inactiveVouchers = vouchersWithDishInCart(allVouchers, order.cart.items).filter(
    (voucher) => !order.vouchers.some(({ id }) => id === voucher.id),
  );

  function colorOf(voucher: FoodVoucher) {
    if (inactiveVouchers.includes(voucher)) return FOOD_COLOR.gray;
    return isAutomatic(voucher) ? FOOD_COLOR.yellow : FOOD_COLOR.orange;
  }

  return (
    <Section>
      <Row>
        <PictureIcon source={FoodImages.carbon_voucher_ticket} />
        <Heading>Vouchers</Heading>
      </Row>
      {order.vouchers.length + inactiveVouchers.length > 0 && (
        <Row style={styles.chips}>
          {[...order.vouchers, ...inactiveVouchers].map((voucher) => (
            <VoucherChip key={voucher.id} voucher={voucher} color={colorOf(voucher)} onCloseItem={remove} />
          ))}
        </Row>
      )}
      {inactiveVouchers.length > 0 && (
        <Small>A gray voucher doesn’t count with this payment method or another voucher.</Small>
      )}
      <Row gap={16}>
        <TextInput
          value={code}
          sanitize={toCapitals}
          onChangeText={changeCode}
          onSubmitEditing={apply}
          autoCapitalize="characters"
          autoCorrect={false}
          placeholder="Enter voucher code (optional)"
          accessibilityLabel="Voucher code"
          style={[sharedStyles.field, styles.field, errorVoucherMessage !== '' && styles.invalidField]}
        />
        <Link text="Apply" onPress={apply} />
      </Row>
      {errorVoucherMessage ? <Small color={FOOD_COLOR.red}>{errorVoucherMessage}</Small> : null}
    </Section>
  );
}

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap' },
  field: { flex: 1 },
  invalidField: { borderColor: FOOD_COLOR.red },
});
