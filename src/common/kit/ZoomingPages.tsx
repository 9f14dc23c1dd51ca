import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { COLOR } from '../theme/standard';

export type Paging = ReturnType<typeof usePaging>;

/** The state that `ZoomingPages` shares with `PageDots` and the buttons below it. */
export function usePaging(count: number) {
  const { width } = useWindowDimensions();
  const scrollView = useRef<ScrollView>(null);
  const [position] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);

  return {
    count,
    width,
    scrollView,
    page,
    isLast: page === count - 1,
    scrollToPage: (next: number) => scrollView.current?.scrollTo({ x: next * width, animated: true }),
    onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
      position.setValue(contentOffset.x);
      // While two pages are visible, the right one counts. Widths are often fractional, so a page may stop slightly
      // past its position. The next page doesn't count then.
      setPage(Math.ceil(contentOffset.x / width - 0.01));
    },
    /** An animated value that goes from `hidden` to `shown` while page `index` is swiped into view, and back. */
    interpolatePage: <Value extends number | string>(index: number, hidden: Value, shown: Value) =>
      position.interpolate<Value>({
        inputRange: [(index - 1) * width, index * width, (index + 1) * width],
        outputRange: [hidden, shown, hidden] as number[] | string[],
        extrapolate: 'clamp',
      }),
  };
}

interface ZoomingPagesProps {
  paging: Paging;
  pageStyle?: StyleProp<ViewStyle>;
  children: ReactNode[];
}

/** Pages as wide as the screen. A page grows while it is swiped into view. */
export function ZoomingPages({
  paging: { scrollView, width, onScroll, interpolatePage },
  pageStyle,
  children,
}: ZoomingPagesProps) {
  return (
    <Animated.ScrollView
      ref={scrollView}
      horizontal
      pagingEnabled
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      style={styles.pages}
    >
      {children.map((page, index) => (
        <Animated.View key={index} style={[pageStyle, { width, transform: [{ scale: interpolatePage(index, 0, 1) }] }]}>
          {page}
        </Animated.View>
      ))}
    </Animated.ScrollView>
  );
}

interface PageDotsProps {
  paging: Paging;
  /** The color of the dots for the other pages. */
  inactiveColor?: string;
  style?: StyleProp<ViewStyle>;
}

export function PageDots({ paging: { count, interpolatePage }, inactiveColor = COLOR.ORANGE, style }: PageDotsProps) {
  return (
    <View style={[styles.dots, style]}>
      {Array.from({ length: count }, (_, index) => (
        <Animated.View
          key={index}
          style={[
            styles.dot,
            {
              width: interpolatePage(index, 10, 20),
              opacity: interpolatePage(index, 0.3, 1),
              backgroundColor: interpolatePage<string>(index, inactiveColor, COLOR.ORANGE),
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { height: 10, borderRadius: 5 },
});
