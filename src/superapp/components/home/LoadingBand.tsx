import { useEffect, useRef } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR } from '@/common/theme/standard';

/** A thin band in the place of the page, with a light that runs along it while the page is on its way. */
export function LoadingBand({ loading }: { loading: boolean }) {
  const { top } = useSafeAreaInsets();
  const progress = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    if (!loading) return;
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: 1200,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    });
    const loop = Animated.loop(run);
    loop.start();
    return () => loop.stop();
  }, [loading, progress]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: ['-100%', '300%'] });
  return (
    <View style={[styles.band, { marginTop: top }]}>
      {loading && <Animated.View style={[styles.light, { transform: [{ translateX }] }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 4, backgroundColor: COLOR.MEDIUM, overflow: 'hidden' },
  light: { width: '34%', height: '100%', backgroundColor: COLOR.YELLOW },
});
