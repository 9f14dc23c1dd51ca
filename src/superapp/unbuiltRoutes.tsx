import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { sameScreenFor } from '@/common/navigation/routeGroup';
import type { RouteName } from '@/common/navigation/types';
import { store } from '@/store';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikDelivery: undefined;
      Revuzu: undefined;
      ZarVikFoodSplashScreen: undefined;
      ZarvikMallSplashScreen: undefined;
      ZarvikMallProductDetails: { Id: string };
      ZarvikLoadHome: undefined;
      SelectedDeliveries: { headerTitleLabel: [string, string]; status: number };
      SelectedDelivery: { delivery: object };
      DriverWalletLog: undefined;
      InsuranceTicketScreen: undefined;
    }
  }
}

/**
 * The ways into sub-apps that aren't part of this app yet, with the service that each belongs to. They tell
 * that the service is closed for now. A sub-app that arrives takes its lines out of this file.
 */
const SERVICES: { [Name in RouteName]?: string } = {
  ZarvikDelivery: 'DELIVERY',
  Revuzu: 'REVUZU',
  ZarVikFoodSplashScreen: 'FOOD',
  ZarvikMallSplashScreen: 'MALL',
  ZarvikMallProductDetails: 'MALL',
  ZarvikLoadHome: 'LOAD',
  SelectedDeliveries: 'DELIVERY',
  SelectedDelivery: 'DELIVERY',
  DriverWalletLog: 'DELIVERY',
  InsuranceTicketScreen: 'DELIVERY',
};

export const UnbuiltRoutes = sameScreenFor(Object.keys(SERVICES), ClosedService);

const ServiceMaintenance = lazyScreen(() => import('./home/screens').then((m) => m.ServiceMaintenance));

function ClosedService() {
  const service = SERVICES[useRoute().name as RouteName];
  // The deliveries tab leads here for as long as the store holds the delivery of an opened push.
  useEffect(() => {
    if (service === 'DELIVERY') store.dispatch({ type: 'SET_ZARVIK_DELIVERY_INITIAL_STATE' });
  }, [service]);
  return <ServiceMaintenance service={service} />;
}
