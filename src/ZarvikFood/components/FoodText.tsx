import type { ReactNode } from 'react';
import { Platform, type StyleProp, type TextStyle } from 'react-native';
import { Text, type TextProps } from '@/common/kit/Text';
import { moderateScale } from '../theme';

const FONTS = {
  regular: 'FiraSans-Regular',
  semibold: 'FiraSans-SemiBold',
  bold: 'FiraSans-Bold',
  medium: 'FiraSans-ExtraBold',
  heavy: 'FiraSans-ExtraBold',
  black: 'FiraSans-Black',
};

export interface FoodTextProps {
  children?: ReactNode;
  color?: string;
  mode?: keyof typeof FONTS;
  isItalic?: boolean;
  /** The size on a screen that is 375 wide. */
  fontSize?: number;
  style?: StyleProp<TextStyle>;
  textProps?: TextProps;
}

export const ONE_LINE = { numberOfLines: 1 };

export function FoodText({
  children,
  color = 'black',
  mode = 'regular',
  isItalic = false,
  fontSize = 13,
  style,
  textProps,
}: FoodTextProps) {
  const size = moderateScale(fontSize);
  const font = { fontFamily: FONTS[mode] + (isItalic ? 'Italic' : ''), fontSize: size, color };
  return (
    <Text {...textProps} style={[font, style, Platform.OS === 'android' && { lineHeight: size * 1.2 }]}>
      {children}
    </Text>
  );
}
