import { Image, type ImageSourcePropType, type ImageStyle, StyleSheet, View } from 'react-native';
import { Stars } from '@/common/kit/Stars';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { Separator } from '@/ZarvikMall/components';
import { SectionHeading } from '@/ZarvikMall/components/SectionHeading';
import { MallImages } from '@/ZarvikMall/images';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { type MallSampleReview, SAMPLE_REVIEW } from '../model/sampleReviews';

export function RenderStars({ value, size = 14 }: { value: number; size?: number }) {
  return <Stars rating={value} size={size} color={MALL_COLOR.STAR} emptyColor={MALL_COLOR.BORDER} />;
}

export function Review({ data }: { data: MallSampleReview[] }) {
  const { petcare } = MallImages;
  return data.map((review, index) => (
    <ReviewCard key={index} {...review} avatar={petcare} photo={petcare} photoSize={{ width: 80, height: 90 }} />
  ));
}

/** A section for the product screen. */
export function RenderReviews() {
  const navigation = useAppNavigation();
  const { clothfacemask, reviewimage } = MallImages;
  return (
    <View>
      <SectionHeading title="Ratings & Reviews" onPress={() => navigation.navigate('ZarvikMallProductRatings')} />
      <View style={[styles.row, styles.summary]}>
        <RenderStars value={4} />
        <Text>
          {'4.0/5 '}
          <Text style={styles.faint}>{' (120)'}</Text>
        </Text>
      </View>
      {[1, 2].map((copy) => (
        <ReviewCard
          key={copy}
          {...SAMPLE_REVIEW}
          avatar={clothfacemask}
          photo={reviewimage}
          photoSize={{ width: 70, height: 70 }}
        />
      ))}
      <Separator size={8} />
    </View>
  );
}

interface ReviewCardProps extends MallSampleReview {
  avatar: ImageSourcePropType;
  photo: ImageSourcePropType;
  photoSize: ImageStyle;
}

function ReviewCard({ shop, images, review, rating, date, avatar, photo, photoSize }: ReviewCardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Image source={avatar} style={styles.avatar} aria-hidden />
        <View style={styles.reviewer}>
          <Text>{shop}</Text>
          <RenderStars value={rating} />
        </View>
      </View>
      <Text>{review}</Text>
      {images.length > 0 && (
        <View style={styles.row}>
          {images.map((slot) => (
            <Image key={slot} source={photo} style={[styles.photo, photoSize]} aria-hidden />
          ))}
        </View>
      )}
      <Text style={[styles.faint, styles.date]}>{date}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  summary: { paddingHorizontal: 15 },
  faint: { color: MALL_COLOR.GRAY },
  card: { gap: 10, padding: 15, borderBottomWidth: 1, borderBottomColor: MALL_COLOR.BORDER },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  reviewer: { flexShrink: 1, gap: 4 },
  photo: { borderRadius: 6 },
  date: { fontSize: 11 },
});
