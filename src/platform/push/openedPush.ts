import type { PushData } from './types';

let handler: ((additionalData: PushData) => void) | undefined;
let pendingPush: PushData | undefined;

/** Passes an opened push to the app's handler. If there is none yet, the latest push is kept for it. */
export function deliverPush(additionalData: PushData) {
  if (handler) handler(additionalData);
  else pendingPush = additionalData;
}

/** Sets the only handler for opened pushes; a later call replaces it. A pending push is delivered at once. */
export function onPushOpened(newHandler: (additionalData: PushData) => void): () => void {
  handler = newHandler;
  const push = pendingPush;
  pendingPush = undefined;
  if (push) newHandler(push);
  return () => {
    if (handler === newHandler) handler = undefined;
  };
}
