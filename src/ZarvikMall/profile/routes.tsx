import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallHelp: undefined;
      ZarvikMallContactUs: undefined;
      ZarvikMallSecurity: undefined;
      ZarvikMallTermsAndConditions: undefined;
    }
  }
}

export const ProfileRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallHelp: { header: true },
  ZarvikMallContactUs: { header: true },
  ZarvikMallSecurity: { header: true },
  ZarvikMallTermsAndConditions: { header: true },
});
