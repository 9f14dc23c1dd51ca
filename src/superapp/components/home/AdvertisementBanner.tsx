import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/superapp/touchables';
import { COLOR, SIZE } from '@/common/theme/standard';
import type { Advertisement } from '@/graphql/main/promotions';

const TURN = 15_000;

/** The highlighted advertisements, one at a time; the next one comes by itself. */
export function AdvertisementBanner({ advertisements }: { advertisements: Advertisement[] }) {
  const navigation = useAppNavigation();
  const { width } = useWindowDimensions();
  const pager = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const count = advertisements.length;

  useEffect(() => {
    if (count < 2) return;
    const timer = setInterval(() => pager.current?.scrollTo({ x: (current + 1) * width }), TURN);
    return () => clearInterval(timer);
  }, [current, count, width]);

  /** The first slide stands once more after the last, so that the banner always turns forward. */
  function follow(offset: number) {
    if (offset >= count * width - 1) pager.current?.scrollTo({ x: 0, animated: false });
    setCurrent(Math.round(offset / width) % count);
  }

  if (count === 0) return <View style={styles.gap} />;
  const slides = count > 1 ? [...advertisements, advertisements[0]!] : advertisements;
  const distance = (at: number) => Math.min(Math.abs(at - current), count - Math.abs(at - current));

  return (
    <View style={styles.banner}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      >
        {slides.map((advertisement, at) => (
          <ThrottledOpacity
            key={at}
            delay={1000}
            activeOpacity={0.9}
            style={[styles.page, { width }]}
            onPress={() => navigation.push('SelectedAdvertisement', { advertisement })}
            accessibilityLabel={advertisement.title}
            aria-hidden={at === count}
          >
            <Slide uri={advertisement.rectangleImage} near={distance(at) <= 1} />
          </ThrottledOpacity>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {advertisements.map(({ id }, at) => (
          <View key={id} style={[styles.dot, at === current && styles.currentDot]} />
        ))}
      </View>
    </View>
  );
}

/** Loads once it is near, and stays. */
function Slide({ uri, near }: { uri: string; near: boolean }) {
  const [wanted, setWanted] = useState(near);
  if (near && !wanted) setWanted(true);
  return (
    <View style={styles.slide}>
      {wanted ? (
        <Image source={{ uri }} style={styles.picture} resizeMode="cover" alt="" />
      ) : (
        <ActivityIndicator color={COLOR.YELLOW} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  gap: { height: 12 },
  banner: { marginBottom: 10 },
  page: { paddingHorizontal: SIZE.MARGIN },
  slide: {
    aspectRatio: 2,
    borderRadius: 16,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: COLOR.LIGHT,
  },
  picture: { width: '100%', height: '100%' },
  dots: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: COLOR.WHITE },
  currentDot: { backgroundColor: COLOR.ORANGE },
});
