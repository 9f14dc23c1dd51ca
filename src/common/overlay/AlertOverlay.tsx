import { useEffect } from 'react';
import { showProcessing } from './processing';

interface AlertOverlayProps {
  visible: boolean;
  label?: string;
}

/** Covers the whole app while `visible`: for the time that a request runs. Nobody can dismiss it. */
export function AlertOverlay({ visible, label = 'Processing' }: AlertOverlayProps) {
  useEffect(() => (visible ? showProcessing(label) : undefined), [visible, label]);
  return null;
}
