import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallSplashScreen: undefined;
      ZarvikMallOnBoarding: { userId: Key };
    }
  }
}

export const EntryRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallSplashScreen: { options: { animation: 'none' } },
  ZarvikMallOnBoarding: {},
});
