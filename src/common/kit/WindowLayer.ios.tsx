import { FullWindowOverlay } from 'react-native-screens';
import { DoubleTapGuard } from './DoubleTapGuard';
import { useDialogFocus } from './useDialogFocus';
import type { WindowLayerProps } from './WindowLayer';

/** iOS shows one native modal at a time, and none of a covered screen; this layer knows neither limit. */
export function WindowLayer({ children }: WindowLayerProps) {
  useDialogFocus();
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal>
      <DoubleTapGuard>{children}</DoubleTapGuard>
    </FullWindowOverlay>
  );
}
