import { routeGroup } from '@/common/navigation/routeGroup';
import { headerOptions } from '@/common/presets/classic/headerOptions';
import type { BillFormParams } from '../routes';

const withHeader = { header: true, options: headerOptions };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikBillsNotifications: undefined;
      ZarvikBillsPaymentProcess: Omit<BillFormParams, 'itemCode'>;
      ZarvikBillsMaintenance: undefined;
    }
  }
}

/** No button opens these screens yet. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikBillsNotifications: withHeader,
  ZarvikBillsPaymentProcess: withHeader,
  ZarvikBillsMaintenance: {},
});
