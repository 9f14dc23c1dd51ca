import { useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/common/kit/Button';
import { useAppNavigation } from '@/common/navigation/hooks';
import { BuildingBottom } from '@/common/presets/wallet/status';
import { COLOR } from '@/common/theme/standard';
import { PagerControls } from './PagerControls';
import { WALKTHROUGH } from './walkthroughPages';

/** Welcomes somebody whose wallet has just been approved, and leads on to the making of the MPIN. */
export function ApprovedRegistration() {
  const navigation = useAppNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const pager = useRef<ScrollView>(null);
  const [position] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);

  const goOn = () => navigation.push('ZarvikWalletRestricted', { component: 'noMpin' });
  const turnTo = (next: number) => pager.current?.scrollTo({ x: next * width, animated: true });

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: 64 + bottom }]}>
      <Button kind="text" label="Skip" onPress={goOn} touchableStyle={styles.skip} height={44} />
      <View style={styles.line} />
      <Animated.ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: position } } }], {
          useNativeDriver: false,
          // A little less than the next page is still the page before: widths are seldom whole numbers.
          listener: ({ nativeEvent }: { nativeEvent: any }) =>
            setPage(Math.ceil(nativeEvent.contentOffset.x / width - 0.01)),
        })}
      >
        {WALKTHROUGH.map((Page, index) => (
          <Animated.View key={index} style={{ width, transform: [{ scale: nearness(position, index, width) }] }}>
            <Page />
          </Animated.View>
        ))}
      </Animated.ScrollView>
      <PagerControls
        page={page}
        nearness={WALKTHROUGH.map((_, index) => nearness(position, index, width))}
        turnTo={turnTo}
        onDone={goOn}
      />
      <BuildingBottom />
    </View>
  );
}

/** 1 for the page in view, down to 0 for one that is a whole page away. */
function nearness(position: Animated.Value, index: number, width: number) {
  return position.interpolate({
    inputRange: [(index - 1) * width, index * width, (index + 1) * width],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  skip: { alignSelf: 'flex-end' },
  line: { height: 1, backgroundColor: COLOR.LIGHT },
});
