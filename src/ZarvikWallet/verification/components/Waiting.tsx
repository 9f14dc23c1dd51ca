import { ActivityIndicator } from 'react-native';
import { COLOR } from '@/common/theme/standard';

export function Waiting() {
  return <ActivityIndicator color={COLOR.ORANGE} style={{ flex: 1, backgroundColor: COLOR.WHITE }} />;
}
