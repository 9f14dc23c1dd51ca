import { ImageBackground, StyleSheet, View } from 'react-native';
import { FoodText, ONE_LINE } from '@/ZarvikFood/components/FoodText';
import { FoodImages } from '@/ZarvikFood/images';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

export function PromoTag({ text, color = FOOD_COLOR.yellow }: { text: string; color?: string }) {
  return (
    <View style={[styles.tag, styles.promo, { backgroundColor: color }]}>
      <TagText text={text} />
    </View>
  );
}

export function ResellerTag({ text }: { text: string }) {
  return (
    <ImageBackground source={FoodImages.reseller_badge} resizeMode="stretch" style={[styles.tag, styles.reseller]}>
      <TagText text={text} />
    </ImageBackground>
  );
}

function TagText({ text }: { text: string }) {
  return (
    <FoodText mode="semibold" fontSize={10} color={FOOD_COLOR.white} textProps={ONE_LINE}>
      {text}
    </FoodText>
  );
}

const styles = StyleSheet.create({
  tag: { alignSelf: 'flex-start', flexShrink: 1, height: 19, justifyContent: 'center', paddingHorizontal: 6 },
  promo: { borderRadius: 4 },
  reseller: { paddingRight: 12 },
});
