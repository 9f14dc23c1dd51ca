import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { DoubleTapGuard } from './DoubleTapGuard';
import { useDialogFocus } from './useDialogFocus';

export interface WindowLayerProps {
  /** What the phone's back button does; nothing by default. */
  onBack?: () => void;
  children: ReactNode;
}

/** Shows its content in a window of its own, above the app. The layer that was mounted last is on top. */
export function WindowLayer({ onBack, children }: WindowLayerProps) {
  useDialogFocus();
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={() => onBack?.()}>
      <DoubleTapGuard>{children}</DoubleTapGuard>
    </Modal>
  );
}
