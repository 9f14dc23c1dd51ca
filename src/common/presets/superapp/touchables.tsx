import {
  TouchableHighlight,
  type TouchableHighlightProps,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';

interface ThrottleProps {
  /** For how many milliseconds further presses are ignored. */
  delay?: number;
}

/** Fades while pressed. */
export function ThrottledOpacity({ onPress, delay = 2000, ...props }: TouchableOpacityProps & ThrottleProps) {
  return (
    <TouchableOpacity activeOpacity={0.6} accessibilityRole="button" {...props} onPress={useThrottle(onPress, delay)} />
  );
}

/** Shows `underlayColor` while pressed. Takes a single child. */
export function ThrottledHighlight({ onPress, delay = 2000, ...props }: TouchableHighlightProps & ThrottleProps) {
  return <TouchableHighlight accessibilityRole="button" {...props} onPress={useThrottle(onPress, delay)} />;
}
