import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ForgotPasswordRequest: undefined;
    }
  }
}

/** Nothing leads to these screens. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ForgotPasswordRequest: { header: true },
});
