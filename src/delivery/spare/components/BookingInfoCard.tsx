import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import { PANEL, ThinDivider } from '@/delivery/components/Card';
import { NamedStops } from '@/delivery/components/StopPair';
import { formatKilometers } from '@/delivery/model/cardFacts';
import type { Delivery } from '@/graphql/main/deliveryFields';

type DeliveryOffer = Pick<Delivery, 'distance' | 'duration' | 'price' | 'senderStop' | 'recipientStop'>;

/** The stops, the distance, the duration and the price of a delivery that is offered to a rider. */
export function BookingInfoCard({ delivery, onPress }: { delivery: DeliveryOffer; onPress?: () => void }) {
  const stats = [formatKilometers(delivery.distance), `${Math.round(delivery.duration)} min`, `₱${delivery.price}`];
  return (
    <Pressable onPress={onPress} accessibilityRole="button" style={[PANEL, styles.card]}>
      <NamedStops senderStop={delivery.senderStop} recipientStop={delivery.recipientStop} />
      <ThinDivider />
      <View style={styles.stats}>
        {stats.map((stat) => (
          <Text key={stat} style={styles.stat}>
            {stat}
          </Text>
        ))}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 14 },
  stats: { flexDirection: 'row', paddingVertical: 14 },
  stat: { flex: 1, fontFamily: FONT.SEMI_BOLD, textAlign: 'center' },
});
