import { routeGroup } from '@/common/navigation/routeGroup';
import type { Amount, Key } from '@/graphql/mall/tada';
import type { MallCheckoutParams } from '../model/checkoutBody';
import type { MoneyReservation } from '../model/walletBridge';
import type { MallSampleVoucher } from './samples/model/sampleData';

export interface MallOTPParams {
  /** The reserved charge. `pin_type` is "TPIN" or "OTP". */
  data: { request_id: Key; pin_type: string };
  /** The amount that "Resend" reserves again. */
  grandTotal: number;
  /** `onSuccess` is only called if this is "payment". */
  transaction?: string;
  /** Called with the correct code. After "Resend", the order has to use the new reservation. */
  onSuccess: (code: string, newReservation?: MoneyReservation) => void;
  /** If this, `errorCode` and `lockMessage` report a lock, no code can be entered. */
  error?: boolean;
  errorCode?: string;
  lockMessage?: string;
}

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
  /** Called once the rating has been accepted. */
  openModal?: () => void;
}

export interface Photo {
  uri: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `contents` is the page's HTML. */
      ZarvikMallPaymentWebview: { contents: unknown };
      ZarvikMallEmptyCheckout: MallCheckoutParams;
      ZarvikMallCategoriesSearch: undefined;
      ZarvikMallMyOrders: { tab?: number } | undefined;
      ZarvikMallMyProfileHome: undefined;
      ZarvikMallMyWishlist: undefined;
      ZarvikMallMyFollowing: undefined;
      ZarvikMallMyVouchers: undefined;
      ZarvikMallOTP: MallOTPParams;
      ZarvikMallProductRatings: undefined;
      ZarvikMallRateProduct: RateProductParams | undefined;
      ZarvikMallRateProductCamera: { setImage: (photo: Photo) => void };
      ZarvikMallVouchersClaim:
        | { vouchers?: MallSampleVoucher[]; setVouchers?: (vouchers: MallSampleVoucher[]) => void }
        | undefined;
      ZarvikMallMessageHome: undefined;
      ZarvikMallMessageConvo: undefined;
      ZarvikMallCategoriesList: { searchValue?: string } | undefined;
    }
  }
}

/** The app never opens these screens. */
export const SpareRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallPaymentWebview: {},
  ZarvikMallEmptyCheckout: {},
  ZarvikMallCategoriesSearch: { header: true },
  ZarvikMallMyOrders: {},
  ZarvikMallMyProfileHome: { header: true, options: { title: '' } },
  ZarvikMallMyWishlist: { header: true },
  ZarvikMallMyFollowing: { header: true },
  ZarvikMallMyVouchers: { header: true },
  ZarvikMallOTP: { options: { animation: 'none' } },
  ZarvikMallProductRatings: { header: true },
  ZarvikMallRateProduct: { header: true },
  ZarvikMallRateProductCamera: {},
  ZarvikMallVouchersClaim: { header: true },
  ZarvikMallMessageHome: { header: true },
  ZarvikMallMessageConvo: { header: true, options: { headerTitleAlign: 'left' } },
  ZarvikMallCategoriesList: {},
});
