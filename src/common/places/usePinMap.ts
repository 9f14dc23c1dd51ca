import { useEffect, useState } from 'react';
import { useNewest } from '@/utils/useNewest';
import { useTimeout } from '../hooks/useTimeout';
import { createPin, openingState, type PinOptions } from './pinnedPoint';

const DONE_FOR = 1500;

/**
 * The place under the pin of a `PinMap`. The screen's own button calls `confirm(goOn)`, which hands the place to
 * `goOn`. If "Update Location" wasn't pressed before, the place is looked up first.
 */
export function usePinMap<Place>(options: PinOptions<Place>) {
  const latest = useNewest(options);
  const [state, setState] = useState(() => openingState(options));
  const [pin] = useState(() => createPin(() => latest.current, setState));
  useEffect(() => pin.leave, [pin]);
  useTimeout(pin.hideButton, DONE_FOR, { subject: state.button === 'done' });
  return { ...pin, ...state, region: options.region, isLookingUp: state.button === 'running' };
}

/** What the map itself needs, whatever the type of the screen's places. */
export type PinnedMap = Pick<
  ReturnType<typeof usePinMap>,
  'region' | 'button' | 'isWaiting' | 'stopWaiting' | 'onPanStart' | 'onRest' | 'update'
>;
