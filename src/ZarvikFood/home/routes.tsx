import { routeGroup } from '@/common/navigation/routeGroup';

type FoodTab = 'ZarvikFoodHome' | 'ZarvikFoodActivities' | 'ZarvikFoodNotifications' | 'ZarvikFoodMe';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodLanding: { screen: FoodTab } | undefined;
      ZarVikFoodSplashScreen: undefined;
      ZarvikFoodOnBoarding: undefined;
    }
  }
}

const screens = () => import('./screens');

export const FoodLandingRoutes = routeGroup(screens, { ZarvikFoodLanding: {} });

export const HomeRoutes = routeGroup(screens, {
  ZarVikFoodSplashScreen: {},
  ZarvikFoodOnBoarding: {},
});
