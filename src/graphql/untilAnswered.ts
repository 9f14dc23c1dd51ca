import { onConnected } from '@/platform/network';
import { onAppReturn } from '@/utils/onAppReturn';
import { atSignOut, isSessionExpired } from '@/utils/sessionLife';
import { type RequestError, toRequestError } from './requestError';

/** After a failure. */
const PAUSE = 3000;
/** For an answer: after it, another try runs beside the first. */
const PATIENCE = 12_000;

/**
 * For what the app can't go on without. Once something has failed it asks every few seconds, and at once when the
 * connection or the app is back. `onFailed` hears of each failure. Like all requests, it ends with a sign-out.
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

/** Of the connection, or of the app to the front. */
function onReturn(listener: () => void) {
  const ends = [onConnected(listener), onAppReturn(listener)];
  return () => {
    for (const end of ends) end();
  };
}
