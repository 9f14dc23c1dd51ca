import { expect, test } from 'vitest';
import { RequestError } from './requestError';
import { sendOnce } from './sendOnce';

type Fate = 'answered' | 'refused' | 'lost on the way' | 'answer lost';

/** A service that counts what reaches it, and that can be looked into only while `reachable`. */
function service(...fates: Fate[]) {
  const state = { taken: 0, reachable: true };
  const send = sendOnce(
    async () => {
      const fate = fates.shift();
      if (fate === 'refused') throw new RequestError({ graphQLErrors: [{ message: 'Refused' }] });
      if (fate !== 'lost on the way') state.taken += 1;
      if (fate !== 'answered') throw new Error('No network');
      return 'sent';
    },
    async () => {
      if (!state.reachable) throw new Error('Still no network');
      return state.taken > 0 ? 'found' : undefined;
    },
  );
  return { state, send };
}

test('what arrived without an answer is a success, at once or when the network is back', async () => {
  expect(await service('answer lost').send()).toBe('found');

  const { state, send } = service('answer lost', 'answered');
  state.reachable = false;
  await expect(send()).rejects.toThrow('No network');
  state.reachable = true;
  expect([await send(), state.taken]).toEqual(['found', 1]);
});

test('what never arrived is sent again', async () => {
  const { send } = service('lost on the way', 'answered');
  await expect(send()).rejects.toThrow('No network');
  expect(await send()).toBe('sent');
});

test('a refusal is not explained away by what the service had before', async () => {
  const { state, send } = service('refused');
  state.taken = 1;
  await expect(send()).rejects.toThrow('Refused');
});
