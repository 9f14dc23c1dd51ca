import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/common/kit/Shimmer';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import type { ListedOrder } from '@/graphql/food/orders';
import { Divider } from '@/ZarvikFood/components/dividers';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { PaymentMethodLabel } from '@/ZarvikFood/components/PaymentMethodLabel';
import { ProgressiveImage } from '@/ZarvikFood/components/ProgressiveImage';
import { Fill, Icon, PictureIcon, Row, Small, sharedStyles } from '@/ZarvikFood/components/primitives';
import { FoodImages } from '@/ZarvikFood/images';
import { peso } from '@/ZarvikFood/model/money';
import { hasEnded, isDelivery, longDate } from '@/ZarvikFood/model/orders';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { placedOrderTotal } from '../model/orderAmounts';
import { statusLine } from '../model/orderLog';
import { IconText, OrderId } from './sections';

export const OrderCard = memo(function OrderCard({ data: order }: { data: ListedOrder }) {
  const navigation = useAppNavigation();
  const { referenceNum, orderStatus, shopDetails: shop } = order;
  return (
    <ThrottledOpacity
      delay={500}
      activeOpacity={0.8}
      onPress={() => navigation.navigate('ZarvikFoodOrder', { referenceNum, orderStatus })}
      style={styles.card}
    >
      <Row spread style={styles.header}>
        <View style={styles.id}>
          <OrderId referenceNum={referenceNum} />
          <Small>{longDate(order.dateOrdered)}</Small>
        </View>
        <Row gap={4} style={sharedStyles.shrink}>
          {hasEnded(orderStatus) ? (
            <PictureIcon source={orderStatus === 's' ? FoodImages.carbon_check : FoodImages.carbon_x} size={16} />
          ) : (
            <Icon name="timer-outline" />
          )}
          <Small color={FOOD_COLOR.black} style={sharedStyles.shrink}>
            {statusLine(order)}
          </Small>
        </Row>
      </Row>
      <View style={styles.body}>
        <IconText icon={FoodImages.calendar_ic} text={isDelivery(order) ? 'Delivery: Now' : 'Pick up: Now'} />
        <Divider />
        <Row gap={10}>
          <ProgressiveImage source={shop.logo} style={styles.logo} />
          <Fill>
            <FoodText mode="semibold" textProps={ONE_LINE}>
              {shop.shopname}
            </FoodText>
            <Small textProps={ONE_LINE}>{shop.address}</Small>
          </Fill>
        </Row>
        <Divider />
        <Row spread>
          <PaymentMethodLabel type={order.paymentMethod?.toLowerCase()} />
          <FoodText mode="semibold" color={FOOD_COLOR.orange}>{`Total: ${peso(placedOrderTotal(order))}`}</FoodText>
        </Row>
      </View>
    </ThrottledOpacity>
  );
});

export function PlaceholderCard() {
  return (
    <View style={styles.card} accessibilityRole="progressbar" accessibilityLabel="Loading">
      <Row spread style={styles.header}>
        <View style={styles.id}>
          <Shimmer width={140} height={15} />
          <Shimmer width={120} height={13} />
        </View>
        <Shimmer width={80} />
      </Row>
      <View style={styles.body}>
        <Shimmer width={110} />
        <Divider />
        <Row gap={10}>
          <Shimmer width={42} height={42} />
          <Fill>
            {[140, 180, 100].map((width) => (
              <Shimmer key={width} width={width} height={12} />
            ))}
          </Fill>
        </Row>
        <Divider />
        <Row spread>
          <Shimmer width={90} height={22} />
          <Shimmer width={90} />
        </Row>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginBottom: 14,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: FOOD_COLOR.semigray,
    overflow: 'hidden',
    backgroundColor: FOOD_COLOR.white,
  },
  header: { padding: 12, backgroundColor: FOOD_COLOR.lightYellow },
  id: { gap: 2 },
  body: { padding: 12, gap: 10 },
  logo: { width: 42, height: 42, borderRadius: 6 },
});
