import { Image, Pressable, StyleSheet } from 'react-native';
import { Carousel } from '@/common/kit/Carousel';
import { useAppNavigation } from '@/common/navigation/hooks';
import { FoodImages } from '@/ZarvikFood/images';
import { SAMPLE_BANNERS } from '@/ZarvikFood/spare/model/banners';
import { getDeviceWidth } from '@/ZarvikFood/theme';

const SAMPLE_RESTAURANT = {
  id: 2,
  name: 'Inasal Republic',
  image: FoodImages.image1,
  distance: '1 km',
  time: '25 mins',
  ratings: 5,
  totalBranches: 1,
};

export function AdvertisementSection() {
  const navigation = useAppNavigation();
  return (
    <Carousel
      items={SAMPLE_BANNERS}
      interval={3000}
      dots={false}
      style={styles.carousel}
      renderItem={(banner) => (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Advertisement"
          onPress={() => navigation.navigate('ZarvikRiderRating', { item: SAMPLE_RESTAURANT })}
        >
          <Image source={banner} style={styles.banner} resizeMode="stretch" aria-hidden />
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { height: 130 },
  banner: { alignSelf: 'center', width: getDeviceWidth - 25, height: 130, borderRadius: 10 },
});
