import type { ReactNode, Ref } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface KeyboardScrollProps {
  /** Scrolls the page, if it scrolls as a whole. */
  ref?: Ref<ScrollView>;
  children: ReactNode;
  /** Stays in sight below what scrolls, above the keyboard: the button that goes on. */
  footer?: ReactNode;
  /** The screen stands under the stack's header. */
  header?: boolean;
  /** Off for a page with parts that scroll by themselves: the whole page then gives up height to the keyboard. */
  scrolls?: boolean;
  refreshControl?: ScrollViewProps['refreshControl'];
  /** The content's own. */
  style?: StyleProp<ViewStyle>;
}

const HEADER_HEIGHT = Platform.OS === 'ios' ? 44 : 56;

/** Leaves room for the keyboard, so that the focused field stays in sight. */
export function KeyboardScroll({
  ref,
  children,
  footer,
  header = false,
  scrolls = true,
  refreshControl,
  style,
}: KeyboardScrollProps) {
  const { top } = useSafeAreaInsets();
  // On iOS a scroll view makes the room itself; browsers always do.
  const makesRoom = Platform.OS === 'android' || (Platform.OS === 'ios' && !scrolls);
  return (
    <KeyboardAvoidingView
      style={[styles.fill, !scrolls && style]}
      behavior={makesRoom ? 'padding' : undefined}
      keyboardVerticalOffset={header ? HEADER_HEIGHT + top : 0}
    >
      {scrolls ? (
        <ScrollView
          ref={ref}
          style={styles.fill}
          contentContainerStyle={[styles.content, style]}
          refreshControl={refreshControl}
          automaticallyAdjustKeyboardInsets
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
      {footer}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
