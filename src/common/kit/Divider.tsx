import { type StyleProp, View, type ViewStyle } from 'react-native';
import { COLOR } from '../theme/standard';

interface DividerProps {
  /** Its height: 1 or 2 within a section, and 8 between sections. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A light gray line across the page. */
export function Divider({ size = 2, style }: DividerProps) {
  return <View style={[{ height: size, backgroundColor: COLOR.LIGHT }, style]} />;
}
