import { useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { sameScreenFor } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikRiderRating: { item: object };
    }
  }
}

/** The ways into ordering. An area that arrives takes its lines out of this file. */
export const UnbuiltFoodRoutes = sameScreenFor(['ZarvikFoodCart', 'ZarvikRiderRating'], ClosedForNow);

export function ClosedForNow() {
  const navigation = useAppNavigation();
  useLayoutEffect(() => navigation.replace('SuperAppServiceMaintenance', { service: 'FOOD' }), [navigation]);
  return null;
}
