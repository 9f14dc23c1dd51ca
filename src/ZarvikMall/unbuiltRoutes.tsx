import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { sameScreenFor } from '@/common/navigation/routeGroup';
import type { MallCheckoutParams } from './model/checkoutBody';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallCheckout: MallCheckoutParams;
    }
  }
}

/** The screens of the shop that aren't part of this app yet. One that arrives takes its lines out of this file. */
export const UnbuiltMallRoutes = sameScreenFor(['ZarvikMallCheckout'], Closed);

function Closed() {
  const navigation = useAppNavigation();
  useEffect(() => navigation.replace('SuperAppServiceMaintenance', { service: 'MALL' }), [navigation]);
  return null;
}

export function UnbuiltTab() {
  return null;
}
