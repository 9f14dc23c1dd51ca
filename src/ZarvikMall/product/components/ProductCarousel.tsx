import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Carousel } from '@/common/kit/Carousel';
import { Text } from '@/common/kit/Text';
import type { MallProductDetail } from '@/graphql/mall/products';
import { MallPicture } from '@/ZarvikMall/components';
import { PromotionBanner } from '@/ZarvikMall/components/badges';
import { MALL_COLOR } from '@/ZarvikMall/theme';

export const CAROUSEL_HEIGHT = 250;

export function ProductCarousel({ images, promotions }: Pick<MallProductDetail, 'images' | 'promotions'>) {
  const { top } = useSafeAreaInsets();
  const [page, setPage] = useState(0);
  const pictures = images?.length ? images.map(({ filename }) => filename) : [null];
  return (
    <View style={{ paddingTop: top }}>
      <Carousel
        items={pictures}
        renderItem={(uri) => (
          <>
            <MallPicture uri={uri} resizeMode={uri ? 'contain' : 'cover'} style={styles.picture} />
            {promotions && (
              <PromotionBanner label={promotions.name} content={promotions.duration} style={styles.ribbon} />
            )}
          </>
        )}
        onPageChange={setPage}
        dots={false}
        style={styles.pages}
      />
      <View style={styles.dots}>
        {pictures.map((_, index) => (
          <View key={index} style={[styles.dot, index === page && styles.current]} />
        ))}
      </View>
      <Text style={styles.count}>{`${page + 1}/${pictures.length}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pages: { height: CAROUSEL_HEIGHT },
  picture: { width: '100%', height: '100%' },
  ribbon: { bottom: 8, left: 15, right: 'auto', width: '60%' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 5, marginTop: 8 },
  dot: { width: 6, height: 6, borderRadius: 3, borderWidth: 1, borderColor: MALL_COLOR.ORANGE },
  current: { backgroundColor: MALL_COLOR.ORANGE },
  count: { marginTop: 3, fontSize: 9, textAlign: 'center' },
});
