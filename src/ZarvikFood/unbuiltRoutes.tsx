import { useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { sameScreenFor } from '@/common/navigation/routeGroup';

interface CartParams {
  shopId?: string | number;
  userId?: string;
  shopname?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikFoodItemDetails: { Id: string; shopHasOrderInstruction?: number | null };
      ZarvikFoodPlaceOrder: CartParams | undefined;
      ZarvikFoodCart: CartParams;
      ZarvikFoodAddressDetails: undefined;
      ZarvikFoodActivities: { orderStatus?: string } | undefined;
      ZarvikRiderRating: { item: object };
    }
  }
}

/** The ways into ordering. An area that arrives takes its lines out of this file. */
export const UnbuiltFoodRoutes = sameScreenFor(
  [
    'ZarvikFoodItemDetails',
    'ZarvikFoodPlaceOrder',
    'ZarvikFoodCart',
    'ZarvikFoodAddressDetails',
    'ZarvikFoodActivities',
    'ZarvikRiderRating',
  ],
  ClosedForNow,
);

export function ClosedForNow() {
  const navigation = useAppNavigation();
  useLayoutEffect(() => navigation.replace('SuperAppServiceMaintenance', { service: 'FOOD' }), [navigation]);
  return null;
}
