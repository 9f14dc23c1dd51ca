import type { StyleProp, TextStyle } from 'react-native';
import { COLOR } from '../theme/standard';
import { Text } from './Text';

/** "zarvik" in yellow, followed by the name of a service in orange. */
export function Wordmark({ service = 'wallet', style }: { service?: string; style?: StyleProp<TextStyle> }) {
  return (
    <Text style={[style, { color: COLOR.YELLOW }]}>
      zarvik<Text style={{ color: COLOR.ORANGE }}>{service}</Text>
    </Text>
  );
}
