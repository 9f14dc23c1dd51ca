import { expect, test } from 'vitest';
import { changesAfterRefusal, changesForLock, INITIAL_ATTEMPTS } from './attempts';

const afterError = (payload?: object) => changesAfterRefusal(JSON.stringify({ errors: [{ payload }] }));
const afterLock = (lockMessage: string) =>
  changesForLock({ error: true, errorCode: 'VALIDATORMAXREQUEST', lockMessage });

test.each([
  ['a count', afterError({ remainingAttempts: 2 }), 2, 30],
  ['an error without a count', afterError({ remainingTime: 12 }), 0, 12],
  ['a message that is not JSON', changesAfterRefusal('Bad request'), 3, 30],
  ['a lock with its time', afterLock('You reached maximum TPIN/OTP attempts. Try after 17 minutes.'), 0, '17'],
  ['a lock without its time', afterLock('You reached maximum TPIN/OTP attempts.'), 0, 30],
])('the attempts after %s', (_, changes, retries, timeRemaining) => {
  expect({ ...INITIAL_ATTEMPTS, ...changes }).toMatchObject({ isInvalid: true, retries, timeRemaining });
});
