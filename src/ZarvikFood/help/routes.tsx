import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodTermsAndConditions: undefined;
      ZarvikFoodPrivacyPolicy: undefined;
      ZarvikFoodContactUs: undefined;
    }
  }
}

export const HelpRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodTermsAndConditions: {},
  ZarvikFoodPrivacyPolicy: {},
  ZarvikFoodContactUs: {},
});
