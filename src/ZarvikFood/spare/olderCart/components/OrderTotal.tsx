import { useAppNavigation } from '@/common/navigation/hooks';
import { AmountRow, ServiceFeeRow } from '@/ZarvikFood/components/AmountRow';
import { Divider } from '@/ZarvikFood/components/dividers';
import { FoodSpinner } from '@/ZarvikFood/components/FoodSpinner';
import { Notice } from '@/ZarvikFood/components/Notice';
import { Section, Small, sharedStyles } from '@/ZarvikFood/components/primitives';
import { php } from '@/ZarvikFood/model/money';
import { Discount } from '@/ZarvikFood/spare/components/Discount';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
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
