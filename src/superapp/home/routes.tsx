import type { NavigatorScreenParams } from '@react-navigation/native';
import { routeGroup } from '@/common/navigation/routeGroup';
import type { Advertisement } from '@/graphql/main/promotions';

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

export const HomeRoutes = routeGroup(() => import('./screens'), {
  ConsumerLanding: {},
  ZarvikfoodMerchantComingSoon: {},
  ZarvikgoComingSoon: {},
  SuperAppServiceMaintenance: {},
  SelectedAdvertisement: { header: true },
});
