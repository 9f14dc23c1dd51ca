import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SUPER_APP_THEME } from '../theme/superApp';
import { Text } from './Text';

interface BadgeProps {
  /** A word or a count. The badge is hidden for 0, and shows "99+" for more than 99. */
  label: string | number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A small badge at the top right corner of its parent, such as an icon. */
export function Badge({ label, color = SUPER_APP_THEME.COLOR.RED, style }: BadgeProps) {
  const isShown = typeof label === 'number' ? label > 0 : label !== '';
  if (!isShown) return null;
  return (
    <View style={[styles.badge, { backgroundColor: color }, style]}>
      <Text numberOfLines={1} style={styles.label}>
        {typeof label === 'number' && label > 99 ? '99+' : label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -4,
    right: -6,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: {
    fontFamily: SUPER_APP_THEME.FONT_FAMILY.BOLD,
    fontSize: 10,
    lineHeight: 12,
    color: SUPER_APP_THEME.COLOR.WHITE,
  },
});
