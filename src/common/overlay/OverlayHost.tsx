import { useShared } from '../hooks/sharedValue';
import { Layer } from '../kit/Layer';
import { ProcessingCard } from '../kit/ProcessingCard';
import { ScreensDialogs } from './AboveScreens';
import { processing } from './processing';

/** Draws everything that screens want to show above all screens. Mounted once, at the root. */
export function OverlayHost() {
  const newest = useShared(processing).findLast(({ label }) => label);
  return (
    <>
      <ScreensDialogs />
      <Layer visible={newest !== undefined} entrance="none" onBack={newest?.leave}>
        <ProcessingCard label={newest?.label ?? ''} onLeave={newest?.leave} />
      </Layer>
    </>
  );
}
