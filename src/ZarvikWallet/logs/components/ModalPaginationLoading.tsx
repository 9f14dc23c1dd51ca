import { ActivityIndicator } from 'react-native';
import { Layer } from '@/common/kit/Layer';
import { COLOR } from '@/common/theme/standard';

/** Blocks touches while a list refreshes. The list stays visible. */
export function ModalPaginationLoading({ visible }: { visible: boolean }) {
  return (
    <Layer visible={visible} entrance="none" backdropOpacity={0}>
      <ActivityIndicator color={COLOR.YELLOW} accessibilityLabel="Loading" />
    </Layer>
  );
}
