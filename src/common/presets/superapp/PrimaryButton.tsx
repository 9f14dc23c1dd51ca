import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/common/kit/Button';

interface PrimaryButtonProps extends Pick<ButtonProps, 'label' | 'onPress'> {
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function PrimaryButton({ label, onPress, buttonStyle, textStyle }: PrimaryButtonProps) {
  return <Button label={label} onPress={onPress} touchableStyle={buttonStyle} labelStyle={textStyle} />;
}
