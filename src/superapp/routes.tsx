import type { NavigatorScreenParams } from '@react-navigation/native';
import { routeGroup } from '@/common/navigation/routeGroup';
import type { Advertisement } from '@/graphql/main/promotions';
import { placesRoutes } from './placesRoutes';
import { promosRoutes } from './promosRoutes';
import { unbuiltRoutes } from './unbuiltRoutes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ConsumerLanding: NavigatorScreenParams<LandingTabs> | undefined;
      ZarvikfoodMerchantComingSoon: undefined;
      ZarvikgoComingSoon: undefined;
      /** `service` is a service's key, such as "GO". */
      SuperAppServiceMaintenance: { service?: string } | undefined;
      SelectedAdvertisement: { advertisement: Advertisement };
    }

    // The tabs are reached from everywhere by their own names.
    interface RootParamList extends LandingTabs {}
  }
}

interface LandingTabs {
  ZarvikLandingHome: undefined;
  ZarvikLandingDeliveries:
    | {
        screen: 'ZarvikDeliveryActivities' | 'ZarvikGoActivities' | 'ZarvikLoadActivities' | 'ZarvikBillActivities';
      }
    | undefined;
  ZarvikLandingNotifications: undefined;
  ZarvikLandingMenu: undefined;
}

export const SuperAppRoutes = routeGroup({
  ConsumerLanding: { load: () => import('./screens/ConsumerLanding').then((m) => m.ConsumerLanding) },
  ZarvikfoodMerchantComingSoon: {
    load: () => import('./screens/ComingSoon').then((m) => m.ZarvikfoodMerchantComingSoon),
  },
  ZarvikgoComingSoon: { load: () => import('./screens/ComingSoon').then((m) => m.ZarvikgoComingSoon) },
  SuperAppServiceMaintenance: {
    load: () => import('./screens/ServiceMaintenance').then((m) => m.SuperAppServiceMaintenance),
  },
  SelectedAdvertisement: {
    load: () => import('./screens/SelectedAdvertisement').then((m) => m.SelectedAdvertisement),
    header: true,
  },
  ...placesRoutes,
  ...promosRoutes,
  ...unbuiltRoutes,
});
