import { CalendarDate } from '@/fields/dates/CalendarDate';
import { UserTimezone } from '@/fields/dates/UserTimezone';

/** The number of days from today to a due date: negative when it has passed. */
export function overdueDays(due: { date: string; include_time?: boolean }): number {
  const timeZone = UserTimezone.default().getUserTimezone();
  return CalendarDate.fromStored(due, timeZone).getDifferenceInDays(CalendarDate.nowTimeZone(timeZone));
}
