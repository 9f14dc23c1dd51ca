import type { ReactNode } from 'react';
import { useFingerCover } from '../kit/DoubleTapGuard';
import { useNewestLayer } from '../kit/openLayers';
import { WindowLayer, type WindowLayerProps } from '../kit/WindowLayer';

/**
 * For what the root draws over the app without a window of its own. While a dialog or a sheet is open, which have
 * windows, it gets one as well, above the newest of them: it would lie beneath them otherwise.
 */
export function AboveLayers({ onBack, children }: WindowLayerProps): ReactNode {
  const newest = useNewestLayer();
  useFingerCover(true);
  if (!newest) return children;
  return (
    <WindowLayer key={newest} onBack={onBack}>
      {children}
    </WindowLayer>
  );
}
