import { routeGroup } from '@/common/navigation/routeGroup';
import type { TwoWords } from '../components/Card';
import type { ShownDelivery } from '../model/delivery';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DriverHomeBottomTab: undefined;
      DriverMap: undefined;
      SearchLocationFilter: {
        onSelectLocationCallback: (name: string) => void;
        setIsSearching: (shown: boolean) => void;
      };
      SelectedDriverDelivery: {
        delivery: ShownDelivery;
        label: TwoWords;
        /** The delivery is from a list that isn't up to date. */
        isOld?: boolean;
        refreshList?: () => void;
      };
      ItemCamera: { label: TwoWords; onStatusUpdateWithImage: (uri: string) => void };
      DriverProfile: undefined;
      DriverWalletLog: undefined;
      ChangeProfilePicture: { label: TwoWords };
      ProfileCamera: { setImage: (picture: { uri: string }) => void };
    }
  }
}

/** The riders' app. Consumers change their picture on its screens too. */
export const RiderRoutes = routeGroup(() => import('./screens'), {
  DriverHomeBottomTab: {},
  DriverMap: {},
  SelectedDriverDelivery: { header: true },
  ItemCamera: { header: true },
  DriverProfile: { header: true },
  ProfileCamera: { header: true },
  ChangeProfilePicture: { header: true },
  DriverWalletLog: { header: true, shows: () => 'all' },
  SearchLocationFilter: { header: true },
});
