import { routeGroup } from '@/common/navigation/routeGroup';
import { headerOptions } from '@/common/presets/classic/headerOptions';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      SuperAppPromos: undefined;
      VoucherScreen: undefined;
      SelectedVoucherScreen: { id: string };
      ReferralScreen: {
        /** Offers to skip the code, and leads on to the ride. */
        fromRegistration: boolean;
        /** The ride voucher that the person is about to use. */
        voucherData?: VoucherRecord;
      };
      DeveloperScreen: undefined;
    }
  }
}

export const PromosRoutes = routeGroup(() => import('./screens'), {
  SuperAppPromos: {},
  VoucherScreen: {},
  SelectedVoucherScreen: {},
  ReferralScreen: {},
  DeveloperScreen: {
    header: true,
    options: headerOptions,
  },
});
