import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { toRequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { onSessionError } from './session';

/** Fetches what the server now knows about the person. The screen that asks for it needn't stay open. */
export async function refreshSession() {
  const userId = store.getState().session.user.id;
  if (!userId) return;
  try {
    const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId } });
    store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
  } catch (fault) {
    onSessionError(toRequestError(fault));
  }
}
