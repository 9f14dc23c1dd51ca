import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { Heading, Section, Small } from '@/ZarvikFood/components/primitives';
import { FoodImages } from '@/ZarvikFood/images';
import { RatingStars } from '@/ZarvikFood/spare/components/RatingStars';

const SAMPLES = [
  ['image1', 'Cheeseburger', 135],
  ['image2', 'Pancit Canton', 140],
  ['image3', 'Pepperoni Pizza', 380],
  ['image4', 'Halo-Halo', 120],
] as const;

/** A strip of sample dishes. No screen shows it. */
export function AlsoOrder() {
  return (
    <Section>
      <Heading>People also ordered</Heading>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {SAMPLES.map(([picture, name, price]) => (
          <View key={name} style={styles.card}>
            <Image source={FoodImages[picture]} style={styles.picture} aria-hidden />
            <FoodText mode="semibold">{name}</FoodText>
            <RatingStars rating="5" readOnly starImgStyle={styles.star} />
            <Small>{`PHP ${price.toFixed(2)}`}</Small>
          </View>
        ))}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 12 },
  card: { alignItems: 'flex-start', gap: 4 },
  picture: { width: 120, height: 120, borderRadius: 10 },
  star: { width: 13, height: 13 },
});
