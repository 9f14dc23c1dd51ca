import { Platform, StyleSheet, type ViewStyle } from 'react-native';

const OUT_OF_SIGHT = {
  opacity: 0,
  pointerEvents: 'none',
  ...(Platform.OS === 'web' && { visibility: 'hidden' }),
} as ViewStyle;

/** For one of several pages on top of each other. A hidden page keeps its layout, and so its scroll position. */
export function layered(shown: boolean) {
  return { style: [StyleSheet.absoluteFill, !shown && OUT_OF_SIGHT], 'aria-hidden': !shown };
}
