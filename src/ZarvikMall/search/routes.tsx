import { routeGroup } from '@/common/navigation/routeGroup';
import type { MallProduct } from '@/graphql/mall/products';
import type { Key } from '@/graphql/mall/tada';

export interface SearchParams {
  /** The text in the search field. Also searched for without an `origin`, or for a category without a `categoryId`. */
  searchValue?: string;
  /** The kind of listing to show: "category", "suggestion", "relevant", "flashsale" or "sale". */
  origin?: string;
  categoryId?: Key;
  /** The first products, if `origin` is "relevant". */
  data?: readonly MallProduct[];
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallSearch: SearchParams | undefined;
      ZarvikMallStore: { id: Key; searchValue?: string };
      ZarvikMallStoreSearch: { id: Key };
    }
  }
}

export const SearchRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallSearch: {},
  ZarvikMallStore: {},
  ZarvikMallStoreSearch: {},
});
