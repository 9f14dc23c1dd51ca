import { useAppNavigation } from '@/common/navigation/hooks';
import { AmountRow, ServiceFeeRow } from '../../../components/AmountRow';
import { Divider } from '../../../components/dividers';
import { FoodSpinner } from '../../../components/FoodSpinner';
import { Notice } from '../../../components/Notice';
import { Section, Small, sharedStyles } from '../../../components/primitives';
import { php } from '../../../model/money';
import { FOOD_COLOR } from '../../../theme';
import { Discount } from '../../components/Discount';
import type { OlderCheckout } from '../hooks/useOlderCheckout';

export function OrderTotal({ checkout: { order, amounts } }: { checkout: OlderCheckout }) {
  const navigation = useAppNavigation();
  if (order.shippingFee.price === undefined) return <FoodSpinner isLoading size="small" />;
  return (
    <>
      <Section style={{ gap: 0 }}>
        <AmountRow label="Subtotal" amount={php(amounts.subtotal)} />
        <Discount
          label={amounts.voucherDiscount > 0 ? 'Item Discount' : 'Item Discount (Reseller)'}
          amount={amounts.voucherDiscount + amounts.resellerDiscount}
        />
        {order.isDelivery && <AmountRow label="Delivery Fee" amount={php(amounts.deliveryFee ?? 0)} />}
        <Discount label="Delivery Fee Discount" amount={amounts.deliveryDiscount} />
        {amounts.isErrand && <ServiceFeeRow amount={amounts.serviceFee > 0 ? php(amounts.serviceFee) : 'WAIVED'} />}
        <Discount label="Service Fee Discount (Reseller)" amount={amounts.serviceFeeDiscount} />
        <Divider marginVertical={6} />
        <AmountRow label="Total" amount={php(amounts.total ?? 0)} variant="total" />
      </Section>
      {amounts.isErrand && (
        <Notice onPress={() => navigation.navigate('ZarvikFoodTermsAndConditions')}>
          Items prices and availability are subject to change without prior notice. Learn more about our{' '}
          <Small color={FOOD_COLOR.orange} style={sharedStyles.underlined}>
            Terms and Conditions.
          </Small>
        </Notice>
      )}
    </>
  );
}
