import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** A link doesn't contain the name. */
      ZarvikMallProductDetails: { Id: Key; itemname?: string | null };
    }
  }
}

export const ProductRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallProductDetails: { shows: ({ Id }) => String(Id) },
});
