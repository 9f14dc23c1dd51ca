import { routeGroup } from '@/common/navigation/routeGroup';
import type { LoadValidatorData } from './model/reservedLoadPayment';

const withHeader = { header: true };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikLoadEnterPinCode: { paymentSummary: LoadValidatorData };
      ZarvikLoadNotifications: undefined;
    }
  }
}

/** No button opens these screens yet. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikLoadEnterPinCode: withHeader,
  ZarvikLoadNotifications: withHeader,
});
