import type { ResultOf } from 'gql.tada';
import { StyleSheet } from 'react-native';
import { Carousel } from '@/common/kit/Carousel';
import type { GET_ADVERTISEMENTS } from '@/graphql/billsload/advertisements';
import { RemotePicture } from './RemotePicture';

type Ad = ResultOf<typeof GET_ADVERTISEMENTS>['getAdvertisements'][number];

export function Advertisement({ ads }: { ads: Ad[] }) {
  return (
    <Carousel
      items={ads}
      interval={5000}
      renderItem={({ filename }) => <RemotePicture uri={filename} style={styles.picture} resizeMode="stretch" />}
      style={styles.carousel}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { aspectRatio: 1 / 0.32 },
  picture: { flex: 1 },
});
