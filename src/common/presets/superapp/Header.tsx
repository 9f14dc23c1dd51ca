import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackControl } from '@/common/kit/BackControl';
import { ScreenTitle } from '@/common/kit/ScreenTitle';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

interface HeaderProps {
  navigation: { pop: (count?: number) => void };
  title: string;
}

/** The header of a screen that hides the stack's own header. */
export function Header({ navigation, title }: HeaderProps) {
  return <HeaderBar title={title} back={<BackControl variant="arrow" delay={0} onBack={() => navigation.pop()} />} />;
}

export function HeaderBar({ title, back, style }: { title: string; back: ReactNode; style?: ViewStyle }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top, minHeight: 50 + top }, style]}>
      {back}
      <ScreenTitle label={title} style={styles.title} />
      <View style={styles.balancer} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: SUPER_APP_THEME.COLOR.WHITE,
  },
  title: { flex: 1 },
  // As wide as the back button, so that the title is centered.
  balancer: { width: 44 },
});
