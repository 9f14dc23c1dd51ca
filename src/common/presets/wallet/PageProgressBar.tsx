import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/common/theme/standard';

interface PageProgressBarProps {
  screens: readonly ReactNode[];
  currentIndex: number;
}

/**
 * A form with several pages and a progress bar. Only the current page is mounted, so the state of the other pages has
 * to be kept by the screen.
 */
export function PageProgressBar({ screens, currentIndex }: PageProgressBarProps) {
  return (
    <View style={styles.frame}>
      <View
        style={styles.bar}
        accessibilityRole="progressbar"
        aria-valuemin={0}
        aria-valuemax={screens.length}
        aria-valuenow={currentIndex + 1}
      >
        {screens.map((_, index) => (
          <View key={index} style={[styles.cell, index <= currentIndex && styles.reached]} />
        ))}
      </View>
      <Fragment key={currentIndex}>{screens[currentIndex]}</Fragment>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: COLOR.WHITE },
  bar: { height: 10, flexDirection: 'row', backgroundColor: '#FFF1D2' },
  cell: { flex: 1 },
  reached: { backgroundColor: COLOR.ORANGE },
});
