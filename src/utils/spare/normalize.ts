import { Dimensions, PixelRatio } from 'react-native';

const { width, height } = Dimensions.get('window');

/** Scales a size that was designed for a screen of 414 by 896 to this screen, in whole layout units. */
export function normalize(size: number, based: 'width' | 'height' = 'width'): number {
  const scale = based === 'height' ? height / 896 : width / 414;
  return Math.round(PixelRatio.roundToNearestPixel(size * scale));
}
