import { CommonActions, StackActions } from '@react-navigation/native';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { AppNavigation, RouteParams } from '@/common/navigation/types';
import type { MallTab } from '../landing/routes';

/**
 * Returns a function that goes back to the landing and shows one of its tabs. If a link has opened this screen
 * directly, there is no landing yet, and the shop starts with its splash screen.
 */
export function useOpenTab() {
  const navigation = useAppNavigation();
  return <Tab extends MallTab>(tab: Tab, params?: RouteParams<Tab>) => {
    if (hasLanding(navigation)) return navigation.dispatch(CommonActions.navigate(tab, params));
    const state = navigation.getState();
    const splash = { name: 'ZarvikMallSplashScreen', params: { landing: { screen: tab, params } } };
    const routes = [...state.routes.filter(({ name }) => !name.startsWith('ZarvikMall')), splash];
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 } as never));
  };
}

/**
 * Returns a function that goes back to a tab of the landing below this screen, even if a push notification has opened a
 * second landing above it. Without a landing, it goes back by one screen.
 */
export function useGoBackToTab(tab: MallTab) {
  const navigation = useAppNavigation();
  return () => {
    if (!hasLanding(navigation)) return navigation.goBack();
    const target = navigation.getState().key;
    navigation.dispatch({ ...StackActions.popTo('ZarvikMallLanding', { screen: tab }), target });
  };
}

function hasLanding(navigation: AppNavigation): boolean {
  // On a tab of the landing, this is the state of the tab navigator, and not that of the stack.
  const { type, routes } = navigation.getState();
  return type !== 'stack' || routes.some(({ name }) => name === 'ZarvikMallLanding');
}
