import { CLIENT } from '@/graphql/clients';
import { GET_USER_HASH } from '@/graphql/main/session';
import { store } from '@/store';

export function storeUserHash(userHash: string): string {
  store.dispatch({ type: 'CREATE_SESSION', payload: { userHash } });
  return userHash;
}

/** The handle under which the ride service knows the user. The home asks for it, but may not have got it. */
export async function knownUserHash(): Promise<string> {
  return store.getState().session.userHash || storeUserHash((await CLIENT.request(GET_USER_HASH)).getUserHash);
}
