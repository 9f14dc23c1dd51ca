import { store } from '@/store';

/** Shows the number of unread notifications on their tab. An empty list doesn't change the number. */
export function updateUnreadCount(notifications?: readonly { read?: number | null }[] | null) {
  if (!notifications?.length) return;
  const payload = notifications.filter(({ read }) => read === 0).length;
  store.dispatch({ type: 'ZARVIK_MALL_NOTIFICATION_COUNT', action: 'set', payload });
}
