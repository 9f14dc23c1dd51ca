import { Alert } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { paymentsAnswered } from '@/graphql/http';
import { SESSION_EXPIRED } from '@/graphql/requestError';
import { keepRunning } from '@/platform/backgroundTimer';
import { clearCaches } from '@/platform/files';
import { removePushTag } from '@/platform/push';
import { store } from '@/store';
import { moneyNews } from '@/utils/moneyNews';
import { forgetPerson } from '@/utils/sessionLife';
import { openSignIn } from '../navigation/navigationRef';
import { forgetKnownRecords } from '../payment/knownRecords';
import { ZarvikMallSession } from './zarvikMallSession';

/**
 * Clears the phone of the person who was signed in. Nothing is waited for; what a screen
 * was still asking for is forgotten too, so that the next person never sees it.
 */
export function forgetSession() {
  clearCaches().catch((fault) => console.log('[Sign out] Caches:', fault));
  removePushTag('userId');
  // The phone follows a rider by itself, also after a start that has come no further than the sign-out.
  if (APP_FLAVOR === 'D') keepRunning(false);
  store.dispatch({ type: 'DESTROY_SESSION' });
  ZarvikMallSession.destroy();
  forgetKnownRecords();
  forgetPerson();
}

export function signOut() {
  forgetSession();
  openSignIn();
}

/** For a blocked account. Nothing that this person left may go along with what the next one sends. */
export function denyAccess() {
  forgetSession();
  openSignIn('AccountBlocked');
}

/**
 * What became of a payment is told first. Then the login opens, so that no screen is left to tell of its failed request
 * a second time.
 */
export async function leaveExpiredSession() {
  await paymentsAnswered();
  await openSignIn();
  await new Promise<void>(moneyNews.afterwards);
  // A sign-out closes all dialogs, also one about money that may lie beneath.
  const leave = () => moneyNews.afterwards(signOut);
  Alert.alert('', SESSION_EXPIRED, [{ text: 'OK', onPress: leave }], { cancelable: false });
}
