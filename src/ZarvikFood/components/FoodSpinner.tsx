import { LoadingIndicator, type LoadingIndicatorProps } from '@/common/kit/LoadingIndicator';
import { FOOD_COLOR } from '../theme';

export function FoodSpinner(props: LoadingIndicatorProps) {
  return <LoadingIndicator color={FOOD_COLOR.amber} {...props} />;
}
