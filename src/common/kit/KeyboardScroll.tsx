import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import {
  Platform,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardRoom } from './keyboardRoom';

interface KeyboardScrollProps {
  /** Scrolls the page, if it scrolls as a whole. */
  ref?: Ref<ScrollView>;
  children: ReactNode;
  /** Stays in sight below what scrolls, above the keyboard: the button that goes on. */
  footer?: ReactNode;
  /** Off for a page with parts that scroll by themselves: a list with its search, or a map. */
  scrolls?: boolean;
  refreshControl?: ScrollViewProps['refreshControl'];
  /** The content's own. */
  style?: StyleProp<ViewStyle>;
}

/** A page with text fields. It ends above the keyboard, and keeps the focused field and its footer in sight. */
export function KeyboardScroll({ ref, children, footer, scrolls = true, refreshControl, style }: KeyboardScrollProps) {
  const { room, frame } = useKeyboardRoom();
  const insets = useSafeAreaInsets();
  // The phone's own gestures need no room above a keyboard.
  const insetsLeft = useMemo(() => (room > 0 ? { ...insets, bottom: 0 } : insets), [insets, room]);

  return (
    <View {...frame} style={styles.fill}>
      <SafeAreaInsetsContext value={insetsLeft}>
        <View style={[styles.fill, !scrolls && style, { marginBottom: room }]}>
          {scrolls ? (
            <Scroll ref={ref} refreshControl={refreshControl} style={style}>
              {children}
            </Scroll>
          ) : (
            children
          )}
          {footer}
        </View>
      </SafeAreaInsetsContext>
    </View>
  );
}

function Scroll({ ref, children, refreshControl, style }: Omit<KeyboardScrollProps, 'footer' | 'scrolls'>) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null!);
  useImperativeHandle(ref, () => scroll.current!);
  const show = () => scroll.current && showFocusedField(scroll.current, content.current);

  return (
    <ScrollView
      ref={scroll}
      innerViewRef={content}
      style={styles.fill}
      contentContainerStyle={[styles.content, style]}
      refreshControl={refreshControl}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      onFocus={show}
      // The phone has to draw the smaller page first: until then it doesn't scroll that far.
      onLayout={() => requestAnimationFrame(show)}
    >
      {children}
    </ScrollView>
  );
}

/** What is kept free above and below a field. */
const MARGIN = 12;

/** Phones do this themselves, but iOS not for a field of several lines. */
function showFocusedField(scroll: ScrollView, content: View) {
  if (Platform.OS === 'web') return;
  const field = TextInput.State.currentlyFocusedInput();
  field?.measure((_x, _y, _width, height, _left, top) =>
    scroll.getNativeScrollRef()?.measure((_x, _y, _width, room, _left, upper) =>
      content.measure((_x, _y, _width, _height, _left, start) => {
        const above = top - MARGIN - upper;
        const below = top + height + MARGIN - (upper + room);
        const way = above < 0 ? above : Math.min(above, Math.max(0, below));
        if (way !== 0) scroll.scrollTo({ y: upper - start + way });
      }),
    ),
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
