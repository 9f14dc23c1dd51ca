import type { NavigationAction, Router } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { HeaderBack } from '../classic/HeaderBack';
import { ScreenFrame } from './ScreenFrame';

/**
 * In this app `navigate` means "take me there": it goes back to a screen that is already open and merges the
 * new parameters into its own. A refused PIN, for one, sends only a message to the open PIN screen, which
 * must keep its callback.
 */
function goBackAndMerge(original: Router<any, any>) {
  return {
    getStateForAction(state: any, action: NavigationAction, options: any) {
      const backwards =
        action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true, merge: true } } : action;
      return original.getStateForAction(state, backwards, options);
    },
  };
}

/** A header shows the way back while the screen that fills it is still loading. */
const header: NativeStackNavigationOptions = {
  headerTitle: '',
  headerTitleAlign: 'center',
  headerShadowVisible: false,
  // As high as the bars that screens draw themselves. Phones have their own height and don't read this one.
  headerStyle: { height: 50 } as object,
  headerLeft: ({ canGoBack }) => (canGoBack ? <HeaderBack /> : null),
};

/** For every stack of the app: screens load on first use, and `navigate` goes back to open ones. */
export const stackBehaviour = { screenLayout: ScreenFrame, UNSTABLE_router: goBackAndMerge, screenOptions: header };
