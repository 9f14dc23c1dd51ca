import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';
import { Text } from './Text';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

interface ScreenTitleProps {
  /** One text, or two parts of it. */
  label: string | readonly string[];
  style?: StyleProp<TextStyle>;
}

export function ScreenTitle({ label, style }: ScreenTitleProps) {
  return (
    <Text numberOfLines={1} accessibilityRole="header" style={[styles.title, style]}>
      {typeof label === 'string' ? label : `${label[0] ?? ''} ${label[1] ?? ''}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: FONT_FAMILY.SEMI_BOLD, fontSize: FONT_SIZE.XL, color: COLOR.BLACK, textAlign: 'center' },
});
