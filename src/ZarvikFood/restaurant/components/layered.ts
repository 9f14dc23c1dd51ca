import { Platform, StyleSheet, type ViewStyle } from 'react-native';

const OUT_OF_SIGHT = {
  opacity: 0,
  pointerEvents: 'none',
  ...(Platform.OS === 'web' && { visibility: 'hidden' }),
} as ViewStyle;

/** For one of several pages that lie on each other. A hidden one keeps its layout, and so how far it was scrolled. */
export function layered(shown: boolean) {
  return { style: [StyleSheet.absoluteFill, !shown && OUT_OF_SIGHT], 'aria-hidden': !shown };
}
