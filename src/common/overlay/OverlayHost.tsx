import { useSyncExternalStore } from 'react';
import { Layer } from '../parts/Layer';
import { ProcessingCard } from '../parts/ProcessingCard';
import { onProcessingChange, processingLabel } from './overlayHost';

/** Draws what any screen asks to have above all others. Mounted once, at the root. */
export function OverlayHost() {
  const label = useSyncExternalStore(onProcessingChange, processingLabel, processingLabel);
  return (
    <Layer visible={label !== undefined} entrance="none">
      <ProcessingCard label={label ?? ''} />
    </Layer>
  );
}
