import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Carousel } from '@/common/kit/Carousel';
import { Shimmer } from '@/common/kit/Shimmer';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

const HEIGHT = 200;

export function FoodImageSlider({ images }: { images: readonly { filename: string }[] }) {
  const [hasLoadedOne, setHasLoadedOne] = useState(false);
  return (
    <Carousel
      items={images}
      interval={3000}
      style={styles.carousel}
      renderItem={({ filename }) => (
        <View style={styles.slide}>
          <ImageLoader loaded={hasLoadedOne} />
          <Image
            source={{ uri: filename }}
            onLoadEnd={() => setHasLoadedOne(true)}
            style={StyleSheet.absoluteFill}
            aria-hidden
          />
        </View>
      )}
    />
  );
}

/** Shown on every slide until the first picture has loaded or failed. */
function ImageLoader({ loaded }: { loaded: boolean }) {
  return loaded ? null : <Shimmer height={HEIGHT} color={FOOD_COLOR.yellow} />;
}

const styles = StyleSheet.create({
  carousel: { height: HEIGHT, marginTop: 12 },
  slide: { flex: 1, marginHorizontal: 12.5, borderRadius: 12, overflow: 'hidden' },
});
