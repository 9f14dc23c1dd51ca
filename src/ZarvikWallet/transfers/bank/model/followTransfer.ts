import { type RequestError, toRequestError } from '@/graphql/requestError';
import { setBackgroundInterval } from '@/platform/backgroundTimer';

const PERIOD = 2000;
const ACCEPTED = 1;
const REJECTED = 3;

interface Follower<Status> {
  onAccepted: (status: Status) => void;
  onRejected: (status: Status) => void;
  /** Once for each outage. */
  onOffline: (error: RequestError) => void;
  /** The service didn't answer the question. That says nothing about the money. */
  onUnanswered: (error: RequestError) => void;
}

/** Asks until the bank has accepted or rejected a transfer, or until the returned function is called. */
export function followTransfer<Status extends { status: string }>(
  ask: () => Promise<Status>,
  follower: Follower<Status>,
) {
  let isOver = false;
  let isOffline = false;
  const stopTimer = setBackgroundInterval(() => ask().then(hear, fail), PERIOD, { onReturn: true });

  function stop() {
    isOver = true;
    stopTimer();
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
