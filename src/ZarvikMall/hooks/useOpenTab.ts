import { CommonActions } from '@react-navigation/native';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { RouteParams } from '@/common/navigation/types';
import type { MallTab } from '../landing/routes';

/** Goes back to the landing and shows one of its tabs. Over a product that a link opened there is none to go to. */
export function useOpenTab() {
  const navigation = useAppNavigation();
  return <Tab extends MallTab>(tab: Tab, params?: RouteParams<Tab>) => {
    const { type, routes } = navigation.getState();
    const hasLanding = type !== 'stack' || routes.some(({ name }) => name === 'ZarvikMallLanding');
    if (hasLanding) navigation.dispatch(CommonActions.navigate(tab, params));
  };
}
