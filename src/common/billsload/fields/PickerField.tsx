import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '../../Text';
import { SUPER_APP_THEME } from '../../theme/superApp';
import { FieldFrame, type FieldFrameProps, fieldBox } from './FieldFrame';

const { COLOR, FONT_SIZE } = SUPER_APP_THEME;

interface PickerFieldProps extends FieldFrameProps {
  /** What was chosen, as a text; empty while nothing is. */
  value: string;
  placeholder?: string;
  onPress: () => void;
  icon?: ReactNode;
  /** The picker that a press opens. */
  children: ReactNode;
}

/** A field that is filled by choosing, not by typing. */
export function PickerField({ value, placeholder = '', onPress, icon, children, ...frame }: PickerFieldProps) {
  return (
    <FieldFrame {...frame}>
      <Pressable
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={`${frame.label}: ${value || placeholder}`}
        style={[fieldBox(frame.errorMessage), styles.field]}
      >
        <Text numberOfLines={1} style={[styles.value, value === '' && styles.placeholder]}>
          {value || placeholder}
        </Text>
        {icon}
      </Pressable>
      {children}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 14, gap: 8 },
  value: { flex: 1, fontSize: FONT_SIZE.L },
  placeholder: { color: COLOR.GRAY },
});
