import { routeGroup } from '@/common/navigation/routeGroup';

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
      };
    }
  }
}

export const DropOffRoutes = routeGroup(() => import('./screens'), {
  ZarvikFoodAddressDetails: { header: true },
  ZarvikFoodMapSearch: {},
});
