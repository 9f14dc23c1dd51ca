import { routeGroup } from '@/common/navigation/routeGroup';
import type { FoodReceiver } from '@/store/zarvikFood';

interface FromCheckout {
  isCart?: boolean;
  cartRefetch?: () => unknown;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodAddressDetails: FromCheckout | undefined;
      ZarvikFoodMapSearch: FromCheckout & {
        coordinates: { latitude?: number; longitude?: number };
        address?: string;
        savedAddressId?: string;
        savedLandmark?: string;
        /** Who was saved with that address, or else the customer. */
        savedContact?: Pick<FoodReceiver, 'contactPerson' | 'contactPersonNumber'>;
      };
    }
  }
}

export const DropOffRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodAddressDetails: { header: true },
  ZarvikFoodMapSearch: {},
});
