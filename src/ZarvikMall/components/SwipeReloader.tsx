import { useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { useLatest } from '@/utils/useLatest';
import { MALL_COLOR } from '../theme';

/** The footer of a list. Shows a spinner while `state` is true. Otherwise, a swipe up calls `onSwipeUp`. */
export function SwipeReloader({ state, onSwipeUp }: { state: boolean; onSwipeUp?: () => void }) {
  const latestSwipeUp = useLatest(onSwipeUp);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dy < -5,
      onPanResponderRelease: (_, { vy, dx }) => {
        if (vy < -0.3 && Math.abs(dx) < 80) latestSwipeUp.current?.();
      },
    }),
  );
  return (
    <View style={styles.strip} {...(onSwipeUp && !state && panHandlers)}>
      <LoadingIndicator isLoading={state} isFlex size="small" color={MALL_COLOR.ORANGE} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 35, marginTop: 15, backgroundColor: MALL_COLOR.WHITE },
});
