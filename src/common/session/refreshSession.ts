import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { toRequestError } from '@/graphql/requestError';
import { store } from '@/store';
import { onSessionError } from './session';

/** Fetches what the server now knows about the person. The screen that asks for it needn't stay open. */
export async function refreshSession() {
  const userId = currentUser();
  if (!userId) return;
  try {
    const { getUserSession } = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId } });
    if (currentUser() === userId) store.dispatch({ type: 'CREATE_SESSION', payload: getUserSession });
  } catch (fault) {
    if (currentUser() === userId) onSessionError(toRequestError(fault));
  }
}

/** Somebody else may have signed in by the time of the answer. */
const currentUser = () => store.getState().session.user.id;
