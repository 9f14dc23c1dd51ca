import { StyleSheet, View } from 'react-native';
import { BackControl } from '../parts/BackControl';
import { ScreenTitle } from '../parts/ScreenTitle';
import { getStatusbarHeight } from '../theme/scale';
import { SUPER_APP_THEME } from '../theme/superApp';

interface HeaderProps {
  navigation: { pop: (count?: number) => void };
  title: string;
}

/** The bar across the top of a screen that hides the stack's own header. */
export function Header({ navigation, title }: HeaderProps) {
  return (
    <View style={styles.bar}>
      <BackControl look="arrow" delay={0} onBack={() => navigation.pop()} />
      <ScreenTitle label={title} style={styles.title} />
      <View style={styles.end} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: getStatusbarHeight,
    minHeight: 50 + getStatusbarHeight,
    backgroundColor: SUPER_APP_THEME.COLOR.WHITE,
  },
  title: { flex: 1 },
  end: { width: 44 },
});
