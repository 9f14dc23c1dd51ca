import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/common/kit/Button';
import { ICON_SET, type IconSet, VectorIcon } from '@/common/kit/VectorIcon';
import { COLOR, COLORS, DARK } from '@/common/theme/classic';

interface BlackButtonProps extends Pick<ButtonProps, 'label' | 'onPress'> {
  containerStyle?: StyleProp<ViewStyle>;
}

export function BlackButton({ label, onPress, containerStyle }: BlackButtonProps) {
  return <Button label={label} onPress={onPress} color={DARK} labelColor={COLOR} delay={0} style={containerStyle} />;
}

type IconSetName =
  | 'Entypo'
  | 'Feather'
  | 'FontAwesome'
  | 'FontAwesome5'
  | 'Fontisto'
  | 'Ionicon'
  | 'Material'
  | 'MaterialCommunity'
  | 'SimpleLine';

export interface YellowIconProps {
  set: IconSetName;
  name: string;
  size?: number;
  darkIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A small yellow square with an icon, at the start of a row. */
export function YellowIcon({ set, name, size = 16, darkIcon = false, containerStyle }: YellowIconProps) {
  return (
    <View style={[styles.marker, { width: size * 1.75, height: size * 1.75 }, containerStyle]}>
      <VectorIcon iconSet={ICON_SET[set] as IconSet} name={name} size={size} color={darkIcon ? DARK : COLORS.WHITE} />
    </View>
  );
}

const styles = StyleSheet.create({
  marker: { backgroundColor: COLOR, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
});
