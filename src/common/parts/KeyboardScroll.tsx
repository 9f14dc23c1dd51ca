import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface KeyboardScrollProps {
  children: ReactNode;
  /** The screen stands under the stack's header. */
  header?: boolean;
  style?: StyleProp<ViewStyle>;
}

const HEADER_HEIGHT = 56;

/** A form that scrolls and leaves room for the keyboard, so that the focused field stays in sight. */
export function KeyboardScroll({ children, header = false, style }: KeyboardScrollProps) {
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      style={styles.fill}
      // On iOS the scroll view makes the room itself.
      behavior={Platform.OS === 'android' ? 'padding' : undefined}
      keyboardVerticalOffset={header ? HEADER_HEIGHT + top : 0}
    >
      <ScrollView
        style={styles.fill}
        contentContainerStyle={[styles.content, style]}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
