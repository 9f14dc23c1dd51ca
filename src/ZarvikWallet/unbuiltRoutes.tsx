import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { sameScreenFor } from '@/common/navigation/routeGroup';
import type { RouteName } from '@/common/navigation/types';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WalletCashInLanding: undefined;
      ZarvikWalletCashOutOTCHome: undefined;
    }
  }
}

/**
 * Screens of the wallet that others lead to but that aren't part of this app yet. They tell that the wallet is
 * under maintenance there. An area that arrives takes its lines out of this file.
 */
const ROUTES: RouteName[] = ['ZarvikWalletPaymentOptions', 'WalletCashInLanding', 'ZarvikWalletCashOutOTCHome'];

export const UnbuiltWalletRoutes = sameScreenFor(ROUTES, Unbuilt);

function Unbuilt() {
  const navigation = useAppNavigation();
  useEffect(() => {
    navigation.replace('SuperAppServiceMaintenance', { service: 'WALLET' });
  }, [navigation]);
  return null;
}
