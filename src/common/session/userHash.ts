import { CLIENT } from '@/graphql/clients';
import { GET_USER_HASH } from '@/graphql/main/session';
import { store } from '@/store';

export function storeUserHash(userHash: string): string {
  store.dispatch({ type: 'CREATE_SESSION', payload: { userHash } });
  return userHash;
}

/** The user's id in the ride service. Usually the home has fetched it already. */
export async function loadUserHash(): Promise<string> {
  return store.getState().session.userHash || storeUserHash((await CLIENT.request(GET_USER_HASH)).getUserHash);
}
