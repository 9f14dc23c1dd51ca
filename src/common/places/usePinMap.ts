import { useEffect, useState } from 'react';
import { useNewest } from '@/utils/useNewest';
import { useTimeout } from '../hooks/useTimeout';
import { createPin, openingState, type PinOptions } from './pinnedPoint';

const DONE_FOR = 1500;

/**
 * The place under the pin of a `PinMap`. The screen's own button calls `confirm(goOn)`: it goes on with the place that
 * the pin shows, which is looked up first if "Update Location" wasn't pressed.
 */
export function usePinMap<Place>(options: PinOptions<Place>) {
  const latest = useNewest(options);
  const [state, setState] = useState(() => openingState(options));
  const [pin] = useState(() => createPin(() => latest.current, setState));
  useEffect(() => pin.leave, [pin]);
  useTimeout(pin.hideButton, DONE_FOR, { subject: state.button === 'done' });
  return { ...pin, ...state, region: options.region, isLookingUp: state.button === 'running' };
}

/** What the map itself needs, whatever a place is to its screen. */
export type PinnedMap = Pick<
  ReturnType<typeof usePinMap>,
  'region' | 'button' | 'isWaiting' | 'stopWaiting' | 'onPanStart' | 'onRest' | 'update'
>;
