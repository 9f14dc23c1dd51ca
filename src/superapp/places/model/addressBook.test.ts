import { afterEach, expect, test, vi } from 'vitest';
import { ZARVIK_ADDRESS_CLIENT } from '@/graphql/clients';
import { RequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { addressCreator, updateAddress } from './addressBook';

const home = { isHome: true, isOffice: false, isDefault: true, label: '', placeHash: 'ayala' };
const addressList = { prefGetSavedAddresses: [{ ...home, id: '1' }] };
const networkError = new RequestError({ networkError: new Error('Failed to fetch') });
const refusal = new RequestError({ graphQLErrors: [{ message: 'You already have a home address.' }] });

function mockResponses(...responses: object[]) {
  vi.spyOn(ZARVIK_ADDRESS_CLIENT, 'request').mockImplementation(async () => {
    const response = responses.shift();
    if (response instanceof Error) throw response;
    return response;
  });
}
afterEach(() => store.dispatch({ type: 'DESTROY_SESSION' }));

test.each([
  ['a new', () => addressCreator()(home), [{}, addressList]],
  ['a changed', () => updateAddress('1', { landmark: 'Blue gate' }), [{ prefGetSavedAddress: home }, {}, addressList]],
])('%s default address is in the store once it is saved', async (_, save, responses) => {
  mockResponses(...responses);
  await save();
  expect(store.getState().superApp.defaultAddress).toMatchObject({ id: '1' });
});

test('a refusal is an error, unless an earlier attempt without a response has saved the same address', async () => {
  mockResponses(refusal, addressList, networkError, networkError, refusal, addressList);
  const create = addressCreator();
  await expect(create(home)).rejects.toBe(refusal);
  await expect(create(home)).rejects.toBe(networkError);
  await create({ ...home, placeHash: 'the same place, confirmed again' });
});
