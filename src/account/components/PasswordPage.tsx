import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { Header } from '@/common/presets/superapp/Header';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';

/** A step of the password change. */
export function PasswordPage({ heading, children }: { heading: string; children: ReactNode }) {
  const navigation = useAppNavigation();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <Header navigation={navigation} title="Change Password" />
      <KeyboardScroll style={[styles.form, { paddingBottom: bottom + 24 }]}>
        <Image
          source={require('@/assets/images/ZarvikGoIcon.png')}
          style={styles.icon}
          resizeMode="contain"
          aria-hidden
        />
        <Text style={styles.heading} accessibilityRole="header">
          {heading}
        </Text>
        {children}
      </KeyboardScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  form: { paddingHorizontal: 24, paddingTop: 16 },
  icon: { width: 110, height: 110, alignSelf: 'center' },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, textAlign: 'center', marginTop: 12, marginBottom: 24 },
});
