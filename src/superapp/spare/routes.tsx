import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikfoodMerchantComingSoon: undefined;
      ZarvikgoComingSoon: undefined;
      ZarvikSearch: undefined;
      ReferralExistScreen: undefined;
    }
  }
}

/** The app doesn't open these screens yet. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikfoodMerchantComingSoon: {},
  ZarvikgoComingSoon: {},
  ZarvikSearch: { options: { animation: 'fade' } },
  ReferralExistScreen: {},
});
