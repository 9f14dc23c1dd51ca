import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

interface DetailRowProps {
  label: string;
  /** A text or a picture. */
  value: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** One line of a summary or a receipt. */
export function DetailRow({ label, value, labelStyle, valueStyle }: DetailRowProps) {
  // An email address or a reference number is never split. If it doesn't fit beside its label, it moves below that.
  const isOneWord = typeof value === 'string' && !value.includes(' ');
  return (
    <View style={[styles.row, isOneWord && styles.wrapping]}>
      <Text style={[styles.label, labelStyle]}>{label}</Text>
      {typeof value === 'string' ? <Text style={[styles.value, valueStyle]}>{value}</Text> : value}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 16 },
  wrapping: { flexWrap: 'wrap' },
  label: { maxWidth: '50%', lineHeight: 18, color: SUPER_APP_THEME.COLOR.ALMOST_BLACK },
  value: { flexGrow: 1, flexShrink: 1, lineHeight: 18, textAlign: 'right' },
});
