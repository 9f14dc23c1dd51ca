import { routeGroup } from '@/common/navigation/routeGroup';
import type { LoadValidatorData } from './model/reservedLoadPayment';

const flat = { header: true };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikLoadEnterPinCode: { paymentSummary: LoadValidatorData };
      ZarvikLoadNotifications: undefined;
    }
  }
}

/** Nothing leads to these screens. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikLoadEnterPinCode: flat,
  ZarvikLoadNotifications: flat,
});
