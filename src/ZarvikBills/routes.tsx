import { headerOptions } from '@/common/classic/headerOptions';
import { routeGroup } from '@/common/navigation/routeGroup';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import type { BillsPaymentData, FavoriteDetails } from './components/form/entry';

/** Without an id it stands for all billers, or is all that a favourite knows of its type. */
interface OpenedBillType {
  id?: string;
  name: string;
}

export interface BillFormParams {
  billItemId: string;
  billType: OpenedBillType;
  itemCode: string;
  favoriteDetails?: FavoriteDetails;
  /** Reloads the list of favourites that the form was opened from. */
  onRefreshFavorite?: () => void;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikBillsReceipt: { receipt: BillsTransaction; paymentData: BillsPaymentData };
      ZarvikBillsTermsAndConditions: undefined;
      ZarvikBillsMaintenance: undefined;
      ZarvikBillsOnboarding: undefined;
      ZarvikBillsSplashScreen: undefined;
      ZarvikBiller: { billType: OpenedBillType };
      ZarvikBillsFavorites: undefined;
      ZarvikBillsHome: undefined;
      ZarvikBillsPaymentSummary: { paymentData: BillsPaymentData };
      ZarvikBillsPagIbigFundTransaction: BillFormParams;
      ZarvikBillsSssTransaction: BillFormParams;
      ZarvikBillsTransaction: BillFormParams;
    }
  }
}

const withHeader = { header: true, options: headerOptions };

export const ZarvikBillsRoutes = routeGroup({
  ZarvikBillsReceipt: {
    load: () => import('./screens/Receipt').then((m) => m.Receipt),
    header: true,
    // The screens below belong to a payment that is over.
    options: { ...headerOptions, gestureEnabled: false, headerBackVisible: false },
  },
  ZarvikBillsTermsAndConditions: {
    load: () => import('./screens/TermsAndConditions').then((m) => m.TermsAndConditions),
    ...withHeader,
  },
  ZarvikBillsMaintenance: { load: () => import('./screens/Maintenance').then((m) => m.Maintenance) },
  ZarvikBillsOnboarding: { load: () => import('./screens/Onboarding').then((m) => m.Onboarding) },
  ZarvikBillsSplashScreen: { load: () => import('./screens/SplashScreen').then((m) => m.SplashScreen) },
  ZarvikBiller: { load: () => import('./screens/Billers').then((m) => m.Billers), ...withHeader },
  ZarvikBillsFavorites: { load: () => import('./screens/Favorites').then((m) => m.Favorites), ...withHeader },
  ZarvikBillsHome: { load: () => import('./screens/Home').then((m) => m.Home), ...withHeader },
  ZarvikBillsPaymentSummary: {
    load: () => import('./screens/PaymentSummary').then((m) => m.PaymentSummary),
    ...withHeader,
  },
  ZarvikBillsPagIbigFundTransaction: {
    load: () => import('./screens/PagIbigFundTransaction').then((m) => m.PagIbigFundTransaction),
    ...withHeader,
  },
  ZarvikBillsSssTransaction: {
    load: () => import('./screens/SssTransaction').then((m) => m.SssTransaction),
    ...withHeader,
  },
  ZarvikBillsTransaction: { load: () => import('./screens/Transaction').then((m) => m.Transaction), ...withHeader },
});
