export type BannerSize = 'banner' | 'largeBanner';

export interface BannerAdProps {
  size: BannerSize;
  unitId: string;
  onLoaded?: () => void;
  onFailed?: (error: Error) => void;
}

/** In layout units, as the ad networks define them. */
export const BANNER_SIZES: Record<BannerSize, { width: number; height: number }> = {
  banner: { width: 320, height: 50 },
  largeBanner: { width: 320, height: 100 },
};
