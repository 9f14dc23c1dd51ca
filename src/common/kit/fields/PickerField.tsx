import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { COLOR } from '@/common/theme/standard';
import { Text } from '../Text';
import { FieldFrame, type FieldFrameProps, type FieldVariant, fieldBoxStyle, valueStyle } from './FieldFrame';

interface PickerFieldProps extends FieldFrameProps {
  /** The text of the selected value, or an empty one. */
  value: string;
  placeholder?: string;
  variant?: FieldVariant;
  onPress: () => void;
  /** Shown before the value. */
  leading?: ReactNode;
  /** Shown after the value. */
  icon?: ReactNode;
  /** The picker that a press opens. */
  children?: ReactNode;
}

/** A field in which the user selects a value, and doesn't type one. */
export function PickerField({
  value,
  placeholder = '',
  variant,
  onPress,
  leading,
  icon,
  children,
  ...frameProps
}: PickerFieldProps) {
  return (
    <FieldFrame {...frameProps}>
      <Pressable
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={[frameProps.label, value || placeholder].filter(Boolean).join(': ')}
        style={fieldBoxStyle({ variant, invalid: Boolean(frameProps.errorMessage) })}
      >
        {leading}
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
  value: { ...valueStyle, flex: 1 },
  placeholder: { color: COLOR.GRAY },
});
