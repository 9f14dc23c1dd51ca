import { routeGroup } from '@/common/navigation/routeGroup';
import type { Announcement } from '@/graphql/main/messages';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikAnnouncements: undefined;
      ZarvikSelectedAnnouncement: { announcement: Announcement };
    }
  }
}

export const MessagesRoutes = routeGroup(() => import('./screens'), {
  ZarvikAnnouncements: { header: true },
  ZarvikSelectedAnnouncement: { header: true },
});
