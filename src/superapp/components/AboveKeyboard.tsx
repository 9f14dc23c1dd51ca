import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const HEADER_HEIGHT = Platform.OS === 'ios' ? 44 : 56;

/** The body of a screen under the stack's header: it gives up height to the keyboard. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'web' ? undefined : 'padding'}
      keyboardVerticalOffset={HEADER_HEIGHT + top}
      style={{ flex: 1, backgroundColor: '#FFFFFF' }}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
