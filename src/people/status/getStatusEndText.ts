import { dateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { i18n } from '@/i18n/i18n';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { ClearAfterInterval, type UserStatus } from '@/model/people/UserStatus';
import { isMomentText } from './readStatus';

const texts = 'user-profile.account-info.status';

/** The end of a status beside its description, such as " - until 02:30 PM"; empty when it has no end. */
export function getStatusEndText(
  { selected_interval: interval, clear_after: { date } }: UserStatus,
  { date_format: datePattern, time_format: timeFormat }: SelectedLocaleModel,
): string {
  if (!date || interval === ClearAfterInterval.dont_clear) return '';
  if (interval === ClearAfterInterval.today) return ` - ${i18n.t(`${texts}.end-today`)}`;

  // Moments are shown on the viewer's clock, ends of days as the day they name.
  const end = isMomentText(date) ? utcStringIntoZonedDate(date) : asWallClock(date);
  const day = dateFormat(end, datePattern);
  const time = dateFormat(end, timeFormat === '12h' ? 'hh:mm a' : 'HH:mm');
  const isInMinutes = Number(interval) > 0;
  const shown = isInMinutes ? time : interval === ClearAfterInterval.custom ? `${day} ${time}` : day;
  return ` - ${i18n.t(`${texts}.until`)} ${shown}`;
}
