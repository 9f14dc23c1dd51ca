import { routeGroup } from '@/common/navigation/routeGroup';
import type { MallCategory } from '@/graphql/mall/categories';
import type { Key } from '@/graphql/mall/tada';

interface MallTabs {
  /** `items` are the ids of the products to select when the cart opens. */
  ZarvikMallMyCart: { items?: Key[] } | undefined;
  /** `data` is the category to expand when the tab opens. */
  ZarvikMallCategories: { data?: MallCategory } | undefined;
  ZarvikMallHome: undefined;
  ZarvikMallNotifications: undefined;
  ZarvikMallMyProfile: undefined;
}

export type MallTab = keyof MallTabs;

/** The tab that the landing opens with. */
export interface LandingParams {
  screen?: MallTab;
  params?: MallTabs[MallTab];
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MallTabs {
      ZarvikMallLanding: LandingParams | undefined;
    }
  }
}

export const LandingRoutes = routeGroup(() => import('./screens'), {
  ZarvikMallLanding: { options: { gestureEnabled: false } },
});
