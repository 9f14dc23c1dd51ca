import { afterEach, expect, test, vi } from 'vitest';
import { AUTH_CLIENT, CLIENT } from '@/graphql/clients';
import { RequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { createProfileSaver } from './profileSaver';

const networkError = new RequestError({ networkError: new Error('Failed to fetch') });
const names = { firstName: 'Jose', lastName: 'Ramos', emailAddress: 'jose@example.com' };

afterEach(() => store.dispatch({ type: 'DESTROY_SESSION' }));

test.each([
  ['counts as saved if the profile has it', 'KAZARVIK', true],
  ['is an error if the profile has none', null, false],
])('after a lost response, a new referral code %s', async (_, referralCode, isSaved) => {
  vi.spyOn(CLIENT, 'request').mockRejectedValue(networkError);
  vi.spyOn(AUTH_CLIENT, 'request').mockResolvedValue({
    getUserSession: { user: { ...store.getState().session.user, person: names, consumer: { referralCode } } },
  });
  const saving = createProfileSaver()({ ...names, zarUserId: '5', referralCode: 'kazarvik' });
  await (isSaved ? expect(saving).resolves.toBe(true) : expect(saving).rejects.toBe(networkError));
});
