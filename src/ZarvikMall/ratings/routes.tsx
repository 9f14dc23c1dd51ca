import { routeGroup } from '@/common/navigation/routeGroup';
import type { Amount, Key } from '@/graphql/mall/tada';

export interface RateProductParams {
  orderData?: {
    product: {
      itemname: string;
      price: Amount;
      compareAtPrice?: Amount | null;
      img?: { filename: string | null } | null;
    };
    productId: Key;
    referenceNum: string;
    shipping: { shop: { id: Key } };
  };
  /** Runs once the rating has been taken. */
  openModal?: () => void;
}

export interface Photo {
  uri: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallProductRatings: undefined;
      ZarvikMallRateProduct: RateProductParams | undefined;
      ZarvikMallRateProductCamera: { setImage: (photo: Photo) => void };
    }
  }
}

export const RatingRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallProductRatings: { header: true },
  ZarvikMallRateProduct: { header: true },
  ZarvikMallRateProductCamera: {},
});
