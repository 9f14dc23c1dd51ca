import { Image, StyleSheet, View } from 'react-native';
import { BANNER_SIZES, type BannerAdProps, type BannerSize } from './types';

export type { BannerAdProps, BannerSize } from './types';

/** Banners of the app's own server, shown in place of the ad network's. */
const PICTURES: Record<BannerSize, string> = {
  banner: '/pictures/house-banner-small.png',
  largeBanner: '/pictures/house-banner.png',
};

export function BannerAd({ size, onLoaded, onFailed }: BannerAdProps) {
  return (
    <View style={styles.frame}>
      <Image
        source={{ uri: PICTURES[size] }}
        style={BANNER_SIZES[size]}
        resizeMode="cover"
        accessibilityLabel="Advertisement"
        onLoad={onLoaded}
        onError={() => onFailed?.(new Error('The banner was not found'))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center' } });
