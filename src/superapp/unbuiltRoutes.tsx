import { useRoute } from '@react-navigation/native';
import { lazyScreen } from '@/common/navigation/lazyScreen';
import { sameScreenFor } from '@/common/navigation/routeGroup';
import type { RouteName } from '@/common/navigation/types';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      InsuranceTicketScreen: undefined;
      ClaimInsurance: { delivery: object };
    }
  }
}

/**
 * The ways into sub-apps that aren't part of this app yet, with the service that each belongs to. They tell
 * that the service is closed for now. A sub-app that arrives takes its lines out of this file.
 */
const SERVICES: { [Name in RouteName]?: string } = {
  InsuranceTicketScreen: 'DELIVERY',
  ClaimInsurance: 'DELIVERY',
};

export const UnbuiltRoutes = sameScreenFor(Object.keys(SERVICES), ClosedService);

const ServiceMaintenance = lazyScreen(() => import('./home/screens').then((m) => m.ServiceMaintenance));

function ClosedService() {
  const service = SERVICES[useRoute().name as RouteName];
  return <ServiceMaintenance service={service} />;
}
