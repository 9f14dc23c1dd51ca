import { FullWindowOverlay } from 'react-native-screens';
import { DoubleTapGuard } from './DoubleTapGuard';
import { useDialogFocus } from './useDialogFocus';
import type { WindowLayerProps } from './WindowLayer';

/** iOS shows only one native modal at a time, and none of a covered screen. This layer has neither limit. */
export function WindowLayer({ children }: WindowLayerProps) {
  useDialogFocus();
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal>
      <DoubleTapGuard>{children}</DoubleTapGuard>
    </FullWindowOverlay>
  );
}
