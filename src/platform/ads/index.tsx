import { BannerAdSize, MobileAds, BannerAd as NetworkBannerAd } from 'react-native-google-mobile-ads';
import type { BannerAdProps, BannerSize } from './types';

export type { BannerAdProps, BannerSize } from './types';

const SIZES: Record<BannerSize, BannerAdSize> = {
  banner: BannerAdSize.BANNER,
  largeBanner: BannerAdSize.LARGE_BANNER,
};

MobileAds()
  .initialize()
  .catch((error) => console.warn('[Ads] Init failed', error));

/** An advertisement of the ad network, never picked by what is known about the person. */
export function BannerAd({ size, unitId, onLoaded, onFailed }: BannerAdProps) {
  return (
    <NetworkBannerAd
      size={SIZES[size]}
      unitId={unitId}
      requestOptions={{ requestNonPersonalizedAdsOnly: true }}
      onAdLoaded={onLoaded}
      onAdFailedToLoad={onFailed}
    />
  );
}
