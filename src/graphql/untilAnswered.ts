import { onConnected } from '@/platform/network';
import { onAppReturn } from '@/utils/onAppReturn';
import { atSignOut, isSessionExpired } from '@/utils/sessionLife';
import { type RequestError, toRequestError } from './requestError';

/** Between a failure and the next try. */
const PAUSE = 3000;
/** After this time without an answer a try counts as failed. If its answer comes later, it is still taken. */
const PATIENCE = 12_000;

/**
 * For an answer that the app can't go on without. After a failure it asks again every few seconds, and at once when the
 * connection comes back or the app returns to the front. Each failure calls `onFailed`. A sign-out ends it.
 */
export function untilAnswered<Answer>(
  ask: () => Promise<Answer>,
  onFailed: (error: RequestError) => void,
): Promise<Answer> {
  return new Promise((resolve) => {
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    let stopListening: (() => void) | undefined;

    function attempt() {
      schedule(PATIENCE, () => fail(new Error('No answer yet')));
      ask().then((answer) => {
        end();
        resolve(answer);
      }, fail);
    }

    function fail(fault: unknown) {
      if (isOver || isSessionExpired()) return;
      stopListening ??= onReturn(attempt);
      schedule(PAUSE, attempt);
      onFailed(toRequestError(fault));
    }

    function schedule(delay: number, next: () => void) {
      clearTimeout(timer);
      timer = setTimeout(next, delay);
    }

    function end() {
      isOver = true;
      clearTimeout(timer);
      stopListening?.();
      stopWaiting();
    }

    const stopWaiting = atSignOut(end);
    attempt();
  });
}

/** Calls the listener when the connection comes back, and when the app returns to the front. */
function onReturn(listener: () => void) {
  const ends = [onConnected(listener), onAppReturn(listener)];
  return () => {
    for (const end of ends) end();
  };
}
