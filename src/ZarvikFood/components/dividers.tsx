import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FOOD_COLOR } from '../theme';

interface DividerProps {
  horizontal?: boolean;
  /** The thickness of a horizontal line, or the length of a vertical one. */
  height?: number;
  marginVertical?: number;
}

export function Divider({ horizontal = true, height = 0, marginVertical = 0 }: DividerProps) {
  const size: ViewStyle = horizontal ? { width: '100%', height: height || 2 } : { width: 2, height: height || '100%' };
  return <View style={[size, { marginVertical, backgroundColor: FOOD_COLOR.divider }]} />;
}

export function SectionDivider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[{ width: '100%', height: 8, backgroundColor: FOOD_COLOR.divider }, style]} />;
}
