import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallMyProfileHome: undefined;
      ZarvikMallHelp: undefined;
      ZarvikMallContactUs: undefined;
      ZarvikMallSecurity: undefined;
      ZarvikMallTermsAndConditions: undefined;
      ZarvikMallMyWishlist: undefined;
      ZarvikMallMyFollowing: undefined;
      ZarvikMallMyVouchers: undefined;
    }
  }
}

export const ProfileRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallMyProfileHome: { header: true, options: { title: '' } },
  ZarvikMallHelp: { header: true },
  ZarvikMallContactUs: { header: true },
  ZarvikMallSecurity: { header: true },
  ZarvikMallTermsAndConditions: { header: true },
  ZarvikMallMyWishlist: { header: true },
  ZarvikMallMyFollowing: { header: true },
  ZarvikMallMyVouchers: { header: true },
});
