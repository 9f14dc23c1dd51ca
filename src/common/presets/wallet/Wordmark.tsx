import { Text } from '@/common/kit/Text';
import { COLOR } from '@/common/theme/standard';

/** The wallet's name in its two colors. Use it inside a `Text`. */
export function Wordmark() {
  return (
    <Text style={{ color: COLOR.YELLOW }}>
      zarvik<Text style={{ color: COLOR.ORANGE }}>wallet</Text>
    </Text>
  );
}
