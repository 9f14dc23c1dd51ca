import { routeGroup } from '@/common/navigation/routeGroup';
import type { TwoWords } from '../components/Card';
import type { ShownDelivery } from '../model/delivery';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      DriverHomeBottomTab: undefined;
      DriverMap: undefined;
      /** These three are tabs of the rider's home too: from inside it, their names switch the tab. */
      Order: undefined;
      DriverDeliveriesTab: undefined;
      DriverWallet: undefined;
      SearchLocationFilter: {
        onSelectLocationCallback: (name: string) => void;
        setIsSearching: (shown: boolean) => void;
      };
      SelectedDriverDelivery: { delivery: ShownDelivery; label: TwoWords; refreshList?: () => void };
      ItemCamera: { label: TwoWords; onStatusUpdateWithImage: (uri: string) => void };
      DriverProfile: undefined;
      DriverWalletLog: undefined;
      ZarvikWalletHistory: { zarvikWalletId: string };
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
  DriverWallet: { header: true },
  DriverWalletLog: { header: true },
  ZarvikWalletHistory: { header: true },
  Order: { header: true },
  SearchLocationFilter: { header: true },
  DriverDeliveriesTab: { header: true },
});
