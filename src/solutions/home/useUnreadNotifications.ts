import { useToday } from '@/fields/dates/useToday';
import { findListed } from '@/live/findListed';
import { useStores } from '@/stores/useStores';

/** How many notifications the tab lists as unread. */
export function useUnreadNotifications(): number {
  const { notifications } = useStores().notificationStore;
  useToday();
  return findListed(notifications.filter(({ read }) => !read)).length;
}
