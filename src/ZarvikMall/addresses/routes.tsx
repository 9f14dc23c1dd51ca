import { routeGroup } from '@/common/navigation/routeGroup';
import type { MallAddress } from '@/graphql/mall/addresses';
import type { Key } from '@/graphql/mall/tada';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * If the checkout opened the screen, a tap on an address passes it to `onGoBack`. Otherwise, it opens the form.
       */
      ZarvikMallAddressesMenu: { onGoBack?: (id: Key) => void; fromPlaceOrderScreen?: boolean } | undefined;
      ZarvikMallAddressesForm: { item?: MallAddress; update?: boolean } | undefined;
    }
  }
}

export const AddressRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallAddressesMenu: { header: true },
  ZarvikMallAddressesForm: { header: true },
});
