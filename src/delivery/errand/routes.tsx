import { routeGroup } from '@/common/navigation/routeGroup';
import { headerOptions } from '@/common/presets/classic/headerOptions';
import type { Coordinates } from '@/platform/map';
import type { DeliveryEntryParams, StopPlace } from '../booking/model/draft';
import type { StopFormParams } from '../booking/routes';
import type { ErrandDraft, PartnerBranch } from './model/errandForm';

export type NearbyStore = StopPlace & { name: string };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Revuzu: DeliveryEntryParams | undefined;
      /** This screen and the next two don't close themselves: their callbacks have to do that. */
      RevuzuSearchAddress: StopFormParams;
      NearbyStores: {
        plural: string;
        placeType: string;
        coordinates: Coordinates;
        onNearbySelect: (store: NearbyStore) => void;
      };
      PartnerBranches: {
        partner: { id: string; partnerName: string };
        onBranchSelect: (branch: PartnerBranch) => void;
      };
      RevuzuDetails: { draft: ErrandDraft };
    }
  }
}

export const ErrandRoutes = routeGroup(() => import('./screens'), {
  Revuzu: {},
  RevuzuSearchAddress: { header: true, options: headerOptions },
  RevuzuDetails: { header: true },
  NearbyStores: { header: true },
  PartnerBranches: { header: true },
});
