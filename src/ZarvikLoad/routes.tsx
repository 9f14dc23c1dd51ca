import { routeGroup } from '@/common/navigation/routeGroup';
import { headerOptions } from '@/common/presets/classic/headerOptions';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikLoadContacts: { onSelectContact: (number: string) => void };
    }
  }
}

export const ZarvikLoadRoutes = routeGroup(() => import('./screens'), {
  ZarvikLoadContacts: { header: true, options: headerOptions },
});
