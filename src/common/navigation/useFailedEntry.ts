import { useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { RequestError } from '@/graphql/requestError';
import { useNewest } from '@/utils/useNewest';
import { useAppNavigation } from './hooks';
import type { RouteName } from './types';

/**
 * For the screen that opens a service. What this gives takes the failure, and puts the page in the screen's place that
 * tells of it: a service that refuses is under maintenance, and one that gave no answer can be tried again.
 */
export function useFailedEntry(service: string) {
  const navigation = useAppNavigation();
  const route = useNewest(useRoute());
  return useCallback(
    (fault?: unknown) => {
      console.log(`[${service}] Entry:`, fault);
      const isLost = fault instanceof RequestError && fault.networkError !== null;
      const { name, params } = route.current;
      const entry = isLost ? { name: name as RouteName, params } : undefined;
      navigation.replace('SuperAppServiceMaintenance', { service, entry });
    },
    [navigation, route, service],
  );
}
