import { Image, StyleSheet, View } from 'react-native';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { FoodImages } from '../images';
import { FOOD_COLOR } from '../theme';
import { FoodText, ONE_LINE } from './FoodText';

interface ShopFactsProps {
  minutes?: number | null;
  /** The distance with its unit. */
  distance?: string | null;
  markerColor?: string;
}

/** How long a delivery takes and how far the restaurant is. */
export function ShopFacts({ minutes, distance, markerColor = FOOD_COLOR.orange }: ShopFactsProps) {
  return (
    <View style={styles.row}>
      {minutes != null && (
        <>
          <Image source={FoodImages.time} style={styles.clock} aria-hidden />
          <Fact text={`${minutes} mins`} />
        </>
      )}
      {distance ? (
        <>
          <VectorIcon iconSet={ICON_SET.Ionicon} name="location-outline" size={14} color={markerColor} />
          <Fact text={distance} />
        </>
      ) : null}
    </View>
  );
}

function Fact({ text }: { text: string }) {
  return (
    <FoodText fontSize={11} color={FOOD_COLOR.darkgray} style={styles.fact} textProps={ONE_LINE}>
      {text}
    </FoodText>
  );
}

const styles = StyleSheet.create({
  row: { height: 16, flexDirection: 'row', alignItems: 'center', gap: 3 },
  clock: { width: 13, height: 13 },
  fact: { marginRight: 5 },
});
