import { RefreshControl, type RefreshControlProps } from 'react-native';
import { FOOD_COLOR } from '../theme';

export function pullToRefresh(
  refreshing: boolean,
  onRefresh: () => unknown,
  extraProps?: Partial<RefreshControlProps>,
) {
  const { amber } = FOOD_COLOR;
  return (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[amber]} tintColor={amber} {...extraProps} />
  );
}
