import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, SIZE } from '@/common/theme/standard';

/** The bar under a page that scrolls, with its button. */
export function Footer({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.bar, { paddingBottom: 12 + bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    gap: 10,
    paddingTop: 12,
    paddingHorizontal: SIZE.MARGIN,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.08)',
  },
});
