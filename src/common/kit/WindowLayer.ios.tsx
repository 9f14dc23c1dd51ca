import { FullWindowOverlay } from 'react-native-screens';
import { DoubleTapGuard } from './DoubleTapGuard';
import { useDialogFocus } from './useDialogFocus';
import type { WindowLayerProps } from './WindowLayer';

/** Doesn't use a native modal, because iOS shows only one at a time, and none from a covered screen. */
export function WindowLayer({ children }: WindowLayerProps) {
  useDialogFocus();
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal>
      <DoubleTapGuard>{children}</DoubleTapGuard>
    </FullWindowOverlay>
  );
}
