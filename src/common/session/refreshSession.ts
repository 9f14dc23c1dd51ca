import { GET_USER_SESSION, type SessionUser } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { toRequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { onSessionError } from './session';

/** What the server now knows about the person, for the store too. */
export async function readUser(): Promise<SessionUser> {
  const input = { userId: store.getState().session.user.id };
  const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input });
  store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
  return getUserSession.user;
}

/** The screen that asks for it needn't stay open. */
export async function refreshSession() {
  if (store.getState().session.user.id) await readUser().catch((fault) => onSessionError(toRequestError(fault)));
}
