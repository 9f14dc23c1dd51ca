import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { COLOR } from '@/common/theme/standard';

export function Spinner({ size = 'large' }: { size?: 'small' | 'large' }) {
  return <LoadingIndicator isLoading isFlex size={size} color={COLOR.YELLOW} />;
}
