import { type RequestError, toRequestError } from '@/graphql/requestError';
import { setBackgroundInterval } from '@/platform/backgroundTimer';

const PERIOD = 2000;
/** After this time only one more question is asked, as people wait for a minute at most. */
const PATIENCE = 58_000;
const ACCEPTED = 1;
const REJECTED = 3;

interface Follower<Status> {
  onAccepted: (status: Status) => void;
  onRejected: (status: Status) => void;
  /** Called once for each loss of the network. */
  onOffline: (error: RequestError) => void;
  /** Called when the service has failed to tell. That says nothing about the money. */
  onUnanswered: (error: RequestError) => void;
  /** Called when the minute is over and the bank hasn't decided yet. */
  onGivenUp: () => void;
}

/**
 * Asks for a minute whether the bank has accepted or rejected a transfer. The returned function stops this, and tells
 * whether it was still going on.
 */
export function followTransfer<Status extends { status: string }>(
  ask: () => Promise<Status>,
  follower: Follower<Status>,
) {
  let isOver = false;
  let isOffline = false;
  let wasLast = false;
  const stopTimer = setBackgroundInterval(askAgain, PERIOD, { onReturn: true });

  function askAgain(elapsed: number) {
    if (wasLast) {
      stop();
      follower.onGivenUp();
      return;
    }
    wasLast = elapsed >= PATIENCE;
    ask().then(hear, fail);
  }

  function stop(): boolean {
    const wasOpen = !isOver;
    isOver = true;
    stopTimer();
    return wasOpen;
  }

  function hear(answer: Status) {
    isOffline = false;
    const status = Number(answer.status);
    if (isOver || (status !== ACCEPTED && status !== REJECTED)) return;
    stop();
    if (status === ACCEPTED) follower.onAccepted(answer);
    else follower.onRejected(answer);
  }

  function fail(fault: unknown) {
    if (isOver) return;
    const error = toRequestError(fault);
    if (!error.networkError) follower.onUnanswered(error);
    else if (!isOffline) follower.onOffline(error);
    isOffline = Boolean(error.networkError);
  }

  return stop;
}
