import { openGoPrompt } from '@/common/overlay/requests';
import { NETWORK_ERROR } from '@/graphql/errorHandlers';
import type { RequestError, ServerError } from '@/graphql/requestError';
import { Alert } from '@/platform/alert';

/** What is done about each kind of refusal. */
export type Reactions = Record<string, (error: ServerError) => void>;

export const WHOOOPS = { title: 'Whooops', message: 'May kaunting aberya, ka-zarvik. Keep calm and try again.' };
export const PLACE_GONE = {
  title: 'Location Not Available',
  message: 'Location is no longer available. Please select another location.',
};

export const showMessage = ({ message }: ServerError) => openGoPrompt.set({ message });
const showWhooops = () => openGoPrompt.set(WHOOOPS);
/** The client itself tells people that their session has expired. */
const showNothing = () => {};

function showUnexpected(error: ServerError) {
  console.log('ELSE ERROR:', error);
  showWhooops();
}

/** "Internal server error" tells people nothing, so they see a friendlier message. */
const showBreakdown = (error: ServerError) =>
  /^internal server error\.?$/i.test(error.message) ? showWhooops() : showMessage(error);

const GATEWAY: Reactions = {
  INTERNAL_SERVER_ERROR: showBreakdown,
  BAD_USER_INPUT: showMessage,
  ExecutionTimeout: showMessage,
  AUTHENTICATION_ERROR: showNothing,
};

/** When the service refuses a PIN, its message is JSON. */
export const PIN_REFUSALS: Reactions = {
  WALLET_PIN_CODE_MAX_ATTEMPT: (error) => showMember(error, 'message'),
  WALLET_PIN_CODE_INVALID: (error) => showMember(error, 'remainingAttempts', 'Incorrect Pin, remaining attempts: '),
};

function showMember({ message }: ServerError, member: string, lead = '') {
  try {
    const value = JSON.parse(message)[member];
    openGoPrompt.set(value === undefined ? WHOOOPS : { message: lead + value });
  } catch {
    showWhooops();
  }
}

/** Shows the message for a failed request. `own` has the reactions to its own kinds of errors, by `errorType`. */
export function tellFailure({ networkError, graphQLErrors }: RequestError, own: Reactions = {}) {
  if (networkError) return Alert.alert('', NETWORK_ERROR);
  const reactions = { ...GATEWAY, ...own };
  for (const error of graphQLErrors) (reactions[error.errorType ?? ''] ?? showUnexpected)(error);
}

/** For requests that a screen makes by itself. A lost connection shows in the ride's own dialog. */
export function onErrorAppSync(error: RequestError) {
  if (!error.networkError) tellFailure(error);
  else if (!error.isUnasked) openGoPrompt.set({ message: NETWORK_ERROR });
}

const MAIN_SERVICE: Reactions = {
  INTERNAL_SERVER_ERROR: showWhooops,
  USER_INPUT_ERROR: showMessage,
  AUTHENTICATION_ERROR: showNothing,
  BAD_USER_INPUT(error) {
    if (error.errorType === 'PLACE_NOT_FOUND') openGoPrompt.set(PLACE_GONE);
    // The search shows a page of its own for this one.
    else if (error.errorType !== 'AREA_UNSERVICEABLE') showMessage(error);
  },
};

/** For the main service, whose refusals are read by their `code`. */
export function onError({ networkError, graphQLErrors, isUnasked }: RequestError) {
  if (networkError) return isUnasked || openGoPrompt.set({ message: NETWORK_ERROR });
  for (const error of graphQLErrors) (MAIN_SERVICE[error.code ?? ''] ?? showUnexpected)(error);
}
