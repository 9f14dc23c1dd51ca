import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';
import type { LandingParams } from '../landing/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallSplashScreen: { landing?: LandingParams } | undefined;
      ZarvikMallOnBoarding: { userId: Key; landing?: LandingParams };
    }
  }
}

export const EntryRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallSplashScreen: { options: { animation: 'none' } },
  ZarvikMallOnBoarding: {},
});
