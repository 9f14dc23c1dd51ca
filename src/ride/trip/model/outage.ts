import { openGoPrompt } from '@/common/overlay/requests';
import { NETWORK_ERROR } from '@/graphql/errorHandlers';
import type { RequestError } from '@/graphql/requestError';
import { atSignOut } from '@/utils/sessionLife';
import { type Reactions, tellFailure } from '../../shared/model/rideErrors';

/**
 * This message closes with the next answer. Nobody has pressed anything, so it must not cover the news in that answer.
 */
const OUTAGE = { message: NETWORK_ERROR };

/** The app asks every few seconds. Only the first request that fails shows a message, until one succeeds again. */
let isTold = false;
atSignOut(() => {
  isTold = false;
});

/**
 * Shows only a lost connection. The ride mostly works without an answer that the service has refused. At the return, the
 * phone may still be looking for its network.
 */
export function tellFailedReading({ networkError, isUnasked }: RequestError) {
  if (!networkError || isUnasked || isTold) return;
  isTold = true;
  openGoPrompt.set(OUTAGE);
}

/** For requests that the passenger has made. They show a lost connection every time. */
export function tellFailedPress(error: RequestError, reactions: Reactions) {
  if (!error.networkError) return tellFailure(error, reactions);
  isTold = true;
  openGoPrompt.set({ message: NETWORK_ERROR });
}

export function endOutage() {
  isTold = false;
  if (openGoPrompt.get() === OUTAGE) openGoPrompt.set(null);
}
