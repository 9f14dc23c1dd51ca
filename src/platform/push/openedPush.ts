import type { PushData } from './types';

let handler: ((additionalData: PushData) => void) | undefined;
let waiting: PushData | undefined;

/** Hands an opened push to the app, or keeps it while the app is still starting; the newest one counts. */
export function deliverPush(additionalData: PushData) {
  if (handler) handler(additionalData);
  else waiting = additionalData;
}

/** Sets the one handler of opened pushes; a later call replaces it. A push that waits is handed over at once. */
export function onPushOpened(next: (additionalData: PushData) => void): () => void {
  handler = next;
  const missed = waiting;
  waiting = undefined;
  if (missed) next(missed);
  return () => {
    if (handler === next) handler = undefined;
  };
}
