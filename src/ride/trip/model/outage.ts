import { openGoPrompt } from '@/common/overlay/requests';
import { NETWORK_ERROR } from '@/graphql/errorHandlers';
import type { RequestError } from '@/graphql/requestError';
import { atSignOut } from '@/utils/sessionLife';
import { type Reactions, tellFailure } from '../../shared/model/rideErrors';

/** What the next answer takes back: nobody has pressed for it, and it must not cover the news that the answer brings. */
const OUTAGE = { message: NETWORK_ERROR };

/** Readings come back every few seconds: an outage is told by the first that fails, until one succeeds again. */
let isTold = false;
atSignOut(() => {
  isTold = false;
});

/** A refusal isn't told here: of most that is read by itself, the ride goes on without it. */
export function tellFailedReading({ networkError }: RequestError) {
  if (!networkError || isTold) return;
  isTold = true;
  openGoPrompt.set(OUTAGE);
}

/** For what the passenger has pressed: it is told each time, and then the readings needn't say it too. */
export function tellFailedPress(error: RequestError, reactions: Reactions) {
  if (!error.networkError) return tellFailure(error, reactions);
  isTold = true;
  openGoPrompt.set({ message: NETWORK_ERROR });
}

export function endOutage() {
  isTold = false;
  if (openGoPrompt.get() === OUTAGE) openGoPrompt.set(null);
}
