import { expect, test, vi } from 'vitest';
import { openGoPrompt } from '@/common/overlay/requests';
import { RequestError, type ServerError } from '@/graphql/requestError';
import { onError, onErrorAppSync, PIN_REFUSALS, PLACE_GONE, tellFailure, WHOOOPS } from './rideErrors';

vi.spyOn(console, 'log').mockImplementation(() => {});

const ofPin = (error: RequestError) => tellFailure(error, PIN_REFUSALS);
const OWN_WORDS = { message: 'Not now' };

test.each<[(error: RequestError) => void, Partial<ServerError>, object | null]>([
  [onErrorAppSync, { errorType: 'INTERNAL_SERVER_ERROR' }, OWN_WORDS],
  [onErrorAppSync, { errorType: 'INTERNAL_SERVER_ERROR', message: 'Internal server error' }, WHOOOPS],
  [onErrorAppSync, { errorType: 'AUTHENTICATION_ERROR' }, null],
  [onErrorAppSync, { code: 'BAD_USER_INPUT' }, WHOOOPS],
  [onError, { code: 'INTERNAL_SERVER_ERROR' }, WHOOOPS],
  [onError, { code: 'BAD_USER_INPUT' }, OWN_WORDS],
  [onError, { code: 'BAD_USER_INPUT', errorType: 'AREA_UNSERVICEABLE' }, null],
  [onError, { code: 'BAD_USER_INPUT', errorType: 'PLACE_NOT_FOUND' }, PLACE_GONE],
  [
    ofPin,
    { errorType: 'WALLET_PIN_CODE_INVALID', message: '{"remainingAttempts":0}' },
    { message: 'Incorrect Pin, remaining attempts: 0' },
  ],
  [ofPin, { errorType: 'WALLET_PIN_CODE_MAX_ATTEMPT', message: '{"message":"Not now"}' }, OWN_WORDS],
  [ofPin, { errorType: 'WALLET_PIN_CODE_INVALID', message: '{}' }, WHOOOPS],
  [ofPin, { errorType: 'WALLET_PIN_CODE_MAX_ATTEMPT' }, WHOOOPS],
])('refusal %#: %o %j', (tell, refusal, prompt) => {
  openGoPrompt.set(null);
  tell(new RequestError({ graphQLErrors: [{ ...OWN_WORDS, ...refusal }] }));
  expect(openGoPrompt.get()).toEqual(prompt);
});

test.each([onErrorAppSync, onError])(
  'a lost connection is told, but not of what the app reads at its return',
  (tell) => {
    openGoPrompt.set(null);
    const error = new RequestError({ networkError: new Error('offline') });
    error.isUnasked = true;
    tell(error);
    expect(openGoPrompt.get()).toBeNull();
    error.isUnasked = false;
    tell(error);
    expect(openGoPrompt.get()).not.toBeNull();
  },
);
