import { StyleSheet, View } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { isPolicyCancelled, type PolicyStatusResponse } from '@/graphql/gateway/insurance';
import { orderFacts } from '../model/cardFacts';
import type { ShownDelivery } from '../model/delivery';
import { Card, ThinDivider } from './Card';
import { Facts, Schedule } from './Facts';

interface OrderDetailsCardProps {
  delivery: ShownDelivery;
  insuGetPolicyData?: PolicyStatusResponse;
}

export function OrderDetailsCard({ delivery, insuGetPolicyData }: OrderDetailsCardProps) {
  const { creditCost, above, below } = orderFacts(delivery, APP_FLAVOR, isPolicyCancelled(insuGetPolicyData));
  const cost = creditCost && (
    <View style={styles.cost}>
      <Text style={styles.label}>Credit Cost</Text>
      <Text style={styles.amount}>{creditCost}</Text>
    </View>
  );
  return (
    <Card icon="clipboard-list" title={['Order', 'Details']} accessory={cost}>
      <ThinDivider />
      <Facts rows={above} />
      <Schedule delivery={delivery} dayFormat="MMM DD YYYY" />
      <Facts rows={below} />
    </Card>
  );
}

const styles = StyleSheet.create({
  cost: { alignItems: 'flex-end' },
  label: { fontSize: FONT_SIZE.S, color: COLOR.DARK },
  amount: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, color: COLOR.ORANGE },
});
