import { useNavigation, useRoute } from '@react-navigation/native';
import type { AppNavigation, AppRoute, RouteName, RouteParams } from './types';

export function useAppNavigation(): AppNavigation {
  return useNavigation<AppNavigation>();
}

/** The parameters of the current screen, or an empty object if it has none. */
export function useParams<Name extends RouteName>(): NonNullable<RouteParams<Name>> {
  return (useRoute<AppRoute<Name>>().params ?? {}) as NonNullable<RouteParams<Name>>;
}
