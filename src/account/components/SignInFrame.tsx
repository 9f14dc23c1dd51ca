import type { ReactNode } from 'react';
import { Image, ImageBackground, KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The gradient with the logo on it that every sign-in form stands on; it moves up with the keyboard. */
export function SignInFrame({ children, top }: { children: ReactNode; top?: ReactNode }) {
  const { top: inset } = useSafeAreaInsets();
  return (
    <ImageBackground source={require('@/assets/images/LinearGradiant.png')} style={styles.fill}>
      <KeyboardAvoidingView style={styles.fill} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingTop: inset + 16 }]}
          keyboardShouldPersistTaps="handled"
        >
          {top}
          <Image
            source={require('@/assets/images/ZarvikLogo.png')}
            style={styles.logo}
            resizeMode="contain"
            accessibilityLabel="Zarvik"
          />
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 32, paddingBottom: 32, justifyContent: 'center' },
  logo: { width: 220, height: 110, alignSelf: 'center', marginBottom: 40 },
});
