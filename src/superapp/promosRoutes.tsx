import { headerOptions } from '@/common/classic/headerOptions';
import type { RouteTable } from '@/common/navigation/routeGroup';
import type { Announcement } from '@/graphql/main/messages';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikAnnouncements: undefined;
      ZarvikSelectedAnnouncement: { announcement: Announcement };
      SuperAppPromos: undefined;
      VoucherScreen: undefined;
      SelectedVoucherScreen: { id: string };
      ReferralScreen: {
        /** Offers to skip the code, and leads on to the ride. */
        fromRegistration: boolean;
        /** The ride voucher that the person is about to use. */
        voucherData?: VoucherRecord;
      };
      ReferralExistScreen: undefined;
      DeveloperScreen: undefined;
    }
  }
}

export const promosRoutes = {
  ZarvikAnnouncements: {
    load: () => import('./screens/ZarvikAnnouncements').then((m) => m.ZarvikAnnouncements),
    header: true,
  },
  ZarvikSelectedAnnouncement: {
    load: () => import('./screens/ZarvikSelectedAnnouncement').then((m) => m.ZarvikSelectedAnnouncement),
    header: true,
  },
  SuperAppPromos: { load: () => import('./screens/SuperAppPromos').then((m) => m.SuperAppPromos) },
  VoucherScreen: { load: () => import('./screens/VoucherScreen').then((m) => m.VoucherScreen) },
  SelectedVoucherScreen: {
    load: () => import('./screens/SelectedVoucherScreen').then((m) => m.SelectedVoucherScreen),
  },
  ReferralScreen: { load: () => import('./screens/ReferralScreen').then((m) => m.ReferralScreen) },
  ReferralExistScreen: { load: () => import('./screens/ReferralExistScreen').then((m) => m.ReferralExistScreen) },
  DeveloperScreen: {
    load: () => import('./screens/DeveloperScreen').then((m) => m.DeveloperScreen),
    header: true,
    options: headerOptions,
  },
} satisfies RouteTable;
