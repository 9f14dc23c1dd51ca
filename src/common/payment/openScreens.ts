import { CommonActions } from '@react-navigation/native';
import type { AppNavigation, RouteName } from '../navigation/types';

export const PROOF_SCREENS = { TPIN: 'ZarvikWalletTPINValidator', OTP: 'ZarvikWalletOTPValidator' } as const;

/** The app's stack, also for a screen that lies in a navigator of its room. */
function stackOf(navigation: AppNavigation): AppNavigation {
  const parent = navigation.getParent<AppNavigation | undefined>();
  return !parent || navigation.getState().routeNames.includes(PROOF_SCREENS.TPIN) ? navigation : stackOf(parent);
}

export function isProofInFront(navigation: AppNavigation): boolean {
  const front = stackOf(navigation).getState().routes.at(-1)?.name;
  return front === PROOF_SCREENS.TPIN || front === PROOF_SCREENS.OTP;
}

/**
 * Notes which screens of these names are open now. The returned function closes just those, wherever they lie by
 * then: a push may have been opened over them, and another payment's screens may have taken their place.
 */
export function markScreens(navigation: AppNavigation, names: readonly RouteName[]): () => void {
  const stack = stackOf(navigation);
  const keys = stack.getState().routes.flatMap(({ name, key }) => (names.includes(name) ? [key] : []));
  return () => {
    const state = stack.getState();
    const routes = state?.routes.filter(({ key }) => !keys.includes(key));
    if (!routes?.length || routes.length === state.routes.length) return;
    stack.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  };
}
