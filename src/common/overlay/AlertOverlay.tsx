import { useEffect, useEffectEvent } from 'react';
import { showProcessing } from './processing';

interface AlertOverlayProps {
  visible: boolean;
  label?: string;
  /** Lets somebody go who doesn't want to wait. Without it, nobody can dismiss the overlay. */
  onLeave?: () => void;
}

/** Covers the whole app while `visible`: for the time that a request runs. */
export function AlertOverlay({ visible, label = 'Processing', onLeave }: AlertOverlayProps) {
  const canLeave = onLeave !== undefined;
  const leave = useEffectEvent(() => onLeave?.());
  useEffect(
    () => (visible ? showProcessing(label, canLeave ? () => leave() : undefined) : undefined),
    [visible, label, canLeave],
  );
  return null;
}
