import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { onSessionError, openFirstScreen, storeDefaultAddress, storeSession } from '@/common/session/session';
import { denyAccess, signOut } from '@/common/session/signOut';
import { PREF_GET_SAVED_ADDRESS_DEFAULT } from '@/graphql/address/savedAddresses';
import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT, CLIENT, ZARVIK_ADDRESS_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { GET_ADVERTISEMENTS } from '@/graphql/main/promotions';
import { toRequestError } from '@/graphql/requestError';
import { getItem, setItem } from '@/platform/storage';

const BLOCKED = 3;

/** Shows the splash while it finds out who is signed in and where they go. */
export function Landing() {
  useEffect(() => {
    restoreSession().catch((fault) => console.log('[Landing]', fault));
  }, []);
  return <Image source={require('@/assets/images/SplashScreen.png')} style={styles.splash} resizeMode="cover" />;
}

async function restoreSession() {
  const userId = await getItem('userId');
  // The key store of an iPhone outlives the app: one that is installed anew finds the tokens of its last user there.
  if (!userId) return signOut();

  const session = await AUTH_CLIENT.request(GET_USER_SESSION, { input: { userId } }).then(
    (answer) => answer.getUserSession,
    (fault) => {
      console.log('[Landing] Session:', fault);
      onSessionError(toRequestError(fault));
    },
  );
  if (!session) return;

  await setItem('accessToken', session.accessToken);
  if (Number(session.user.status) === BLOCKED) {
    return denyAccess();
  }
  storeSession(session);
  // The home shows nothing without them.
  if (APP_FLAVOR === 'C') CLIENT.askAhead(GET_ADVERTISEMENTS);

  const answer = await ZARVIK_ADDRESS_CLIENT.request(PREF_GET_SAVED_ADDRESS_DEFAULT).catch((fault) => {
    onError(toRequestError(fault));
  });
  if (!answer) return;
  const address = answer.prefGetSavedAddressDefault;
  if (address) storeDefaultAddress(address);
  openFirstScreen(session, address);
}

const styles = StyleSheet.create({ splash: { flex: 1, width: '100%', height: '100%', backgroundColor: '#FDBA1C' } });
