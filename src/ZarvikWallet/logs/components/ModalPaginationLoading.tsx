import { ActivityIndicator } from 'react-native';
import { Layer } from '@/common/kit/Layer';
import { COLOR } from '@/common/theme/standard';

/** Keeps a list in sight, but takes all presses while its next page comes. */
export function ModalPaginationLoading({ visible }: { visible: boolean }) {
  return (
    <Layer visible={visible} entrance="none" dim={0}>
      <ActivityIndicator color={COLOR.YELLOW} accessibilityLabel="Loading" />
    </Layer>
  );
}
