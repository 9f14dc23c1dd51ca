import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { MallOrder } from '@/graphql/mall/orders';
import { BuyAgainButton, Price } from '@/ZarvikMall/components';
import { PaymentLogo } from '@/ZarvikMall/components/PaymentLogo';
import { ShopLine } from '@/ZarvikMall/components/ProductRow';
import { DisplayDateAndTime, itemCountText } from '@/ZarvikMall/model/format';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { awaitsPayment, CANCELLED, cardStatus, isFromWallet, totalQuantity } from '../model/status';
import { Hairline, Shadow } from './cardKit';
import { OrderId, StatusLabel, WaitingForPayment } from './orderLabels';

interface OrderCardProps {
  fulldata: MallOrder;
  renderBuyAgain: boolean;
}

export const OrderCard = memo(function OrderCard({ fulldata: order, renderBuyAgain }: OrderCardProps) {
  const navigation = useAppNavigation();
  const { referenceNum, status, orders, totalAmount } = order;
  const cancelled = (renderBuyAgain && status.status === CANCELLED) || undefined;
  const open = () => navigation.push('ZarvikMallOrderDetails', { ...order, orderId: order.id, cancelled });
  return (
    <View style={styles.container}>
      <Shadow>
        <Pressable accessibilityRole="button" onPress={open} style={!renderBuyAgain && styles.withoutButton}>
          <View style={[styles.line, styles.header]}>
            <View style={styles.fill}>
              <OrderId reference={referenceNum} />
              <Text style={styles.grey}>{DisplayDateAndTime(status.date)}</Text>
            </View>
            <StatusLabel {...cardStatus(order)} />
          </View>
          <ShopLine shop={{ shopname: orders.shopName }} icon="shopIcon">
            <Text style={styles.grey}>{itemCountText(totalQuantity(orders.items))}</Text>
          </ShopLine>
          <View style={styles.summary}>
            <Hairline />
            <View style={styles.line}>
              <PaymentLogo isWallet={isFromWallet(order)} />
              <Text style={styles.total}>
                Total: <Price amount={totalAmount} />
              </Text>
            </View>
            {awaitsPayment(order) && <WaitingForPayment />}
          </View>
        </Pressable>
        {renderBuyAgain && <BuyAgainButton data={order} />}
      </Shadow>
    </View>
  );
});

const styles = StyleSheet.create({
  container: { paddingHorizontal: 16, paddingVertical: 8 },
  withoutButton: { paddingBottom: 16 },
  fill: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  header: {
    height: 64,
    paddingHorizontal: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: MALL_COLOR.CREAM,
  },
  grey: { fontSize: 11, color: MALL_COLOR.DARK },
  summary: { gap: 12, paddingHorizontal: 16 },
  total: { fontWeight: '600', color: MALL_COLOR.ORANGE },
});
