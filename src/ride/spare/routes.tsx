import { routeGroup } from '@/common/navigation/routeGroup';
import type { Trip } from '@/graphql/ride/trips';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikGoMaintance: undefined;
      ZarvikGoRecentDestinations: undefined;
      ZarvikGoFrequentlyUsed: undefined;
      RateDriver: { booking: Trip };
    }
  }
}

/** The app doesn't open these screens yet. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikGoRecentDestinations: {},
  ZarvikGoFrequentlyUsed: {},
  ZarvikGoMaintance: {},
  RateDriver: { header: true },
});
