import type { ReactNode } from 'react';
import { CheckBox } from '@/common/kit/CheckBox';
import { FOOD_COLOR } from '../theme';
import { FoodText } from './FoodText';

interface RadioButtonProps {
  title: string;
  checked: boolean;
  onPress: () => void;
  disabled?: boolean;
  RightComponent?: ReactNode;
}

export function RadioButton({ title, checked, onPress, disabled, RightComponent }: RadioButtonProps) {
  return (
    <CheckBox
      shape="round"
      size={18}
      color={disabled ? FOOD_COLOR.gray : FOOD_COLOR.yellow}
      label={title}
      checked={checked}
      disabled={disabled}
      onChange={onPress}
      // The gray shows that it is disabled, so it isn't dimmed too.
      style={{ opacity: 1 }}
    >
      <FoodText color={disabled ? FOOD_COLOR.gray : FOOD_COLOR.black} style={{ flexGrow: 1, flexShrink: 1 }}>
        {title}
      </FoodText>
      {RightComponent}
    </CheckBox>
  );
}
