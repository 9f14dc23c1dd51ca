import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { PANEL } from '@/delivery/components/Card';
import { Icon } from '@/delivery/components/Icon';
import type { DeliveryVehicleType } from '@/graphql/main/booking';

/** The pictures of the vehicle types, by their `imageClass`. */
const Vehicles: Partial<Record<string, ImageSourcePropType>> = {
  Aluminum: require('@/delivery/assets/vehicles/Aluminum.png'),
  Motorcycle: require('@/delivery/assets/vehicles/Motorcycle.png'),
  MPV: require('@/delivery/assets/vehicles/MPV.png'),
  Sedan: require('@/delivery/assets/vehicles/Sedan.png'),
  Van: require('@/delivery/assets/vehicles/Van.png'),
  XUV: require('@/delivery/assets/vehicles/XUV.png'),
};

interface VehicleTypeProps {
  item: DeliveryVehicleType;
  selected: boolean;
  onSelect: (item: DeliveryVehicleType) => void;
}

export function VehicleType({ item, selected, onSelect }: VehicleTypeProps) {
  const picture = Vehicles[item.imageClass];
  return (
    <ThrottledOpacity
      delay={100}
      activeOpacity={0.85}
      onPress={() => onSelect(item)}
      accessibilityRole="radio"
      aria-checked={selected}
      style={[PANEL, styles.card, selected && styles.selected]}
    >
      <View style={styles.pictureBackground}>
        {picture && <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {item.name}
        </Text>
        <Text numberOfLines={2} style={styles.phrase}>
          {item.phrase}
        </Text>
        <Limit icon="box" text={`${item.cargoMaxLength} x ${item.cargoMaxWidth} x ${item.cargoMaxHeight} meter`} />
        <Limit icon="weight-hanging" text={`Up to ${item.cargoWeightCapacity} kg`} />
      </View>
    </ThrottledOpacity>
  );
}

function Limit({ icon, text }: { icon: string; text: string }) {
  return (
    <View style={styles.limit}>
      <Icon name={icon} size={11} color={COLOR.ORANGE} />
      <Text numberOfLines={1} style={styles.small}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { height: 110, flexDirection: 'row', borderWidth: 2, borderColor: COLOR.WHITE, overflow: 'hidden' },
  selected: { borderColor: COLOR.ORANGE },
  pictureBackground: { width: 160, maxWidth: '46%', backgroundColor: '#FFF3E4' },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, justifyContent: 'center', gap: 3, paddingHorizontal: 10 },
  name: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  phrase: { fontSize: FONT_SIZE.S, color: COLOR.DARK, marginBottom: 2 },
  limit: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  small: { flexShrink: 1, fontSize: FONT_SIZE.S },
});
