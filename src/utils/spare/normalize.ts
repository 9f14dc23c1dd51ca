import { Dimensions, PixelRatio } from 'react-native';

const { width, height } = Dimensions.get('window');

/** A size drawn for a 414 by 896 screen, in whole layout units of this one. */
export function normalize(size: number, based: 'width' | 'height' = 'width'): number {
  const scale = based === 'height' ? height / 896 : width / 414;
  return Math.round(PixelRatio.roundToNearestPixel(size * scale));
}
