import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ForgotPasswordRequest: undefined;
    }
  }
}

/** The app doesn't open this screen yet. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ForgotPasswordRequest: { header: true },
});
