import type { ResultOf } from 'gql.tada';
import { StyleSheet } from 'react-native';
import { Carousel } from '@/common/kit/Carousel';
import type { GET_ADVERTISEMENTS } from '@/graphql/billsload/advertisements';
import { RemotePicture } from './RemotePicture';

type BillsLoadAdvertisement = ResultOf<typeof GET_ADVERTISEMENTS>['getAdvertisements'][number];

/** A carousel of full-width pictures that change by themselves. Without `autoplay`, the user swipes between cards. */
export function Advertisement({ ads, autoplay = true }: { ads: BillsLoadAdvertisement[]; autoplay?: boolean }) {
  return (
    <Carousel
      items={ads}
      interval={autoplay ? 5000 : undefined}
      dots={autoplay}
      renderItem={({ filename }) => (
        <RemotePicture uri={filename} style={[styles.picture, !autoplay && styles.card]} resizeMode="stretch" />
      )}
      style={styles.carousel}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { aspectRatio: 1 / 0.32 },
  picture: { flex: 1 },
  card: { marginHorizontal: 16, marginBottom: 10, borderRadius: 10, overflow: 'hidden' },
});
