import { useEffect, useRef } from 'react';
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR } from '@/common/theme/standard';

/** A thin animated bar that is shown instead of a page while the page is loading. */
export function LoadingBar() {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const progress = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: 1200,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
      isInteraction: false,
    });
    const loop = Animated.loop(animation);
    loop.start();
    return () => loop.stop();
  }, [progress]);

  const highlightWidth = width / 3;
  // Native animations don't support percentages.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-highlightWidth, width] });
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <Animated.View style={[styles.highlight, { width: highlightWidth, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 4, backgroundColor: COLOR.MEDIUM, overflow: 'hidden' },
  highlight: { height: '100%', backgroundColor: COLOR.YELLOW },
});
