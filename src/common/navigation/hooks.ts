import { useNavigation, useRoute } from '@react-navigation/native';
import type { AppNavigation, AppRoute, RouteName, RouteParams } from './types';

export function useAppNavigation(): AppNavigation {
  return useNavigation<AppNavigation>();
}

/** The parameters that the screen was opened with; an empty record when there were none. */
export function useParams<Name extends RouteName>(): NonNullable<RouteParams<Name>> {
  return (useRoute<AppRoute<Name>>().params ?? {}) as NonNullable<RouteParams<Name>>;
}
