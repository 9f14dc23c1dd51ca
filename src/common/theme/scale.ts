import { Dimensions, PixelRatio, Platform, StatusBar } from 'react-native';

/** Read once, so that a later rotation or split screen doesn't change the sizes of the app. */
const { width, height } = Dimensions.get('window');

/** The screen size that the designs are made for. */
const DESIGN_SIZE = { width: 375, height: 667 };

/** Scales a size of the design to this screen, and rounds it. On Android, it is 2 smaller. */
export function scaleSize(value: number, dimension: 'width' | 'height' = 'width'): number {
  const ratio = dimension === 'height' ? height / DESIGN_SIZE.height : width / DESIGN_SIZE.width;
  const size = Math.round(PixelRatio.roundToNearestPixel(value * ratio));
  return Platform.OS === 'android' ? size - 2 : size;
}

/** Scales a size with the width of the screen, but only half as much. */
export function moderateScale(size: number): number {
  return size + (size * (width / DESIGN_SIZE.width) - size) * 0.5;
}

/** Scales a size with the height of the screen. */
export function verticalScale(size: number): number {
  return (size * height) / DESIGN_SIZE.height;
}

/**
 * The height of Android's status bar, and 0 on iOS. Use this only for sizes that are calculated outside of components.
 * Components use `useSafeAreaInsets`, which is right on every phone.
 */
export const getStatusbarHeight = Platform.OS === 'android' ? (StatusBar.currentHeight ?? 0) : 0;
