import { getFirstSectionStart } from '@/fields/dates/relativeDates';
import { getTime } from '@/fields/dates/timeZone';
import { useToday } from '@/fields/dates/useToday';
import { useStores } from '@/stores/useStores';

/** How many notifications the tab lists as unread: those from before last month are not among them. */
export function useUnreadNotifications(): number {
  const { notifications } = useStores().notificationStore;
  useToday();
  const start = getFirstSectionStart();
  return notifications.filter(({ read, datetime }) => !read && datetime && getTime(datetime) >= start).length;
}
