import { routeGroup } from '@/common/navigation/routeGroup';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';
import type { ShownDelivery } from '../model/delivery';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DeliveryVouchers: { setSelectedVoucher?: (voucher: VoucherRecord) => void };
      SectionB: { delivery: ShownDelivery };
      SectionD: { delivery?: ShownDelivery } | undefined;
      /**
       * `Order`, `DriverDeliveriesTab` and `DriverWallet` are also tabs of the rider's home. From there, `navigate`
       * switches to the tab instead of opening these routes.
       */
      Order: undefined;
      DriverDeliveriesTab: undefined;
      DriverWallet: undefined;
      ZarvikWalletHistory: { zarvikWalletId: string };
    }
  }
}

/** Nothing leads to these screens. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  DeliveryVouchers: { header: true },
  SectionB: { header: true },
  SectionD: { header: true },
  DriverWallet: { header: true },
  ZarvikWalletHistory: { header: true },
  Order: { header: true },
  DriverDeliveriesTab: { header: true },
});
