import type { VariablesOf } from 'gql.tada';
import { storeDefaultAddress } from '@/common/session/session';
import {
  PREF_GET_SAVED_ADDRESS,
  PREF_GET_SAVED_ADDRESSES,
  PREF_USER_ADDRESS_CREATE,
  PREF_USER_ADDRESS_DELETE,
  PREF_USER_ADDRESS_UPDATE,
  type SavedAddress,
} from '@/graphql/address/savedAddresses';
import { ZARVIK_ADDRESS_CLIENT as client } from '@/graphql/clients';
import { mayBeDone, toRequestError } from '@/graphql/requestError';
import { type AddressFields, addressInput, fieldsOf } from './addressRules';

type NewAddress = VariablesOf<typeof PREF_USER_ADDRESS_CREATE>['input'];

/** The services start from the default address in the store, so it follows every list that is read. */
export function storeDefaultOf(addresses: readonly SavedAddress[]) {
  storeDefaultAddress(addresses.find(({ isDefault }) => isDefault) ?? null);
}

/** Nothing when the list can't be read: that is no failure of the change before it. */
async function readAgain(): Promise<SavedAddress[] | undefined> {
  try {
    const { prefGetSavedAddresses } = await client.request(PREF_GET_SAVED_ADDRESSES);
    storeDefaultOf(prefGetSavedAddresses);
    return prefGetSavedAddresses;
  } catch (fault) {
    console.log('[Addresses]', fault);
  }
}

/** What `updateAddress` reads first is on its way while somebody is asked whether to save. */
export const prepareUpdate = (id: string) => client.askAhead(PREF_GET_SAVED_ADDRESS, { input: { id } });

/** All but the `changes` is sent as it is now: another phone may have changed it. */
export async function updateAddress(id: string, changes: Partial<AddressFields>, newPlaceHash?: string) {
  const { prefGetSavedAddress: now } = await client.request(PREF_GET_SAVED_ADDRESS, { input: { id } });
  const address = addressInput({ ...fieldsOf(now), ...changes }, newPlaceHash ?? now.placeHash);
  try {
    await client.request(PREF_USER_ADDRESS_UPDATE, { input: { id, ...address } });
  } finally {
    await readAgain();
  }
}

/**
 * Saves one new address, in as many tries as somebody makes. A place that is confirmed again comes under another hash,
 * so what counts is whether the list has any of the unanswered ones.
 */
export function addressCreator() {
  const unanswered: NewAddress[] = [];
  return async function create(input: NewAddress) {
    const error = await client.request(PREF_USER_ADDRESS_CREATE, { input }).then(() => undefined, toRequestError);
    if (error && mayBeDone(error)) unanswered.push(input);
    const addresses = await readAgain();
    if (error && !addresses?.some((saved) => unanswered.some((sent) => isSavedAs(sent, saved)))) throw error;
  };
}

/** An address that is gone counts as deleted: only the answer may have been lost, to this press or to one before. */
export async function deleteAddress(id: string) {
  try {
    await client.request(PREF_USER_ADDRESS_DELETE, { input: { id } });
  } catch (fault) {
    const addresses = await readAgain();
    if (!addresses || addresses.some((saved) => saved.id === id)) throw fault;
  }
}

function isSavedAs(sent: NewAddress, saved: SavedAddress): boolean {
  return (
    sent.placeHash === saved.placeHash &&
    sent.isHome === saved.isHome &&
    sent.isOffice === saved.isOffice &&
    (sent.label ?? '').trim() === (saved.label ?? '').trim()
  );
}
