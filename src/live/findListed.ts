import { getFirstSectionStart } from '@/fields/dates/relativeDates';
import { getTime } from '@/fields/dates/timeZone';
import type { NotificationModel } from '@/model/inbox/NotificationModel';

/** The notifications that the tab lists: those from before last month are not among them. */
export function findListed(notifications: readonly NotificationModel[]): NotificationModel[] {
  const start = getFirstSectionStart();
  return notifications.filter(({ datetime }) => datetime && getTime(datetime) >= start);
}
