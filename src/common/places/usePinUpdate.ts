import { useState } from 'react';
import { useTimeout } from '../hooks/useTimeout';

/** `hidden`, offered after the map has moved, `running` while the place is looked up, and `done` for a moment. */
type PinUpdateState = 'hidden' | 'offered' | 'running' | 'done';

export interface PinUpdate {
  state: PinUpdateState;
  set: (state: PinUpdateState) => void;
  /** The look-up has ended. Nothing changes when the map was moved in the meantime. */
  end: (state: Exclude<PinUpdateState, 'running'>) => void;
}

const DONE_FOR = 1500;

/** The way through the states of a pin map's "Update Location" button. */
export function usePinUpdate(opening: 'hidden' | 'offered' = 'hidden'): PinUpdate {
  const [state, set] = useState<PinUpdateState>(opening);
  useTimeout(() => set('hidden'), DONE_FOR, { subject: state === 'done' });
  return { state, set, end: (next) => set((now) => (now === 'running' ? next : now)) };
}
