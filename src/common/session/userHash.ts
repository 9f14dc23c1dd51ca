import { CLIENT } from '@/graphql/clients';
import { GET_USER_HASH } from '@/graphql/main/session';
import { store } from '@/store';

export function storeUserHash(userHash: string): string {
  store.dispatch({ type: 'CREATE_SESSION', payload: { userHash } });
  return userHash;
}

/** The id by which the ride service knows the user. The home requests it too, but may not have received it. */
export async function knownUserHash(): Promise<string> {
  return store.getState().session.userHash || storeUserHash((await CLIENT.request(GET_USER_HASH)).getUserHash);
}
