import { expect, test } from 'vitest';
import { FIRST_ATTEMPT, lockOf, refusedWith } from './attempts';

const errors = (payload?: object) => refusedWith(JSON.stringify({ errors: [{ payload }] }));
const locked = (lockMessage: string) => lockOf({ error: true, errorCode: 'VALIDATORMAXREQUEST', lockMessage });

test.each([
  ['a count', errors({ remainingAttempts: 2 }), 2, 30],
  ['an error without a count', errors({ remainingTime: 12 }), 0, 12],
  ['words that are no JSON', refusedWith('Bad request'), 3, 30],
  ['a lock with its time', locked('You reached maximum TPIN/OTP attempts. Try after 17 minutes.'), 0, '17'],
  ['a lock without one', locked('You reached maximum TPIN/OTP attempts.'), 0, 30],
])('the attempts after %s', (_, changes, retries, timeRemaining) => {
  expect({ ...FIRST_ATTEMPT, ...changes }).toMatchObject({ isInvalid: true, retries, timeRemaining });
});
