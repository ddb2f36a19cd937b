import { dateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock } from '@/fields/dates/timeZone';
import { isEnglish } from '@/i18n/writing';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';

const EXAMPLE = asWallClock('2026-12-31T14:30:00Z');

/** How a region writes dates and times: the patterns, or an example for members who do not read their English letters. */
function getFormats({ date_format: date, time_format: time }: SelectedLocaleModel): string[] {
  if (isEnglish()) return [date, time];
  return [dateFormat(EXAMPLE, date), dateFormat(EXAMPLE, time === '12h' ? 'h:mm a' : 'HH:mm')];
}

export const getLocaleTexts = (locale: SelectedLocaleModel) => [locale.label, ...getFormats(locale)];

export const getLocaleSubtitle = (locale: SelectedLocaleModel) => `(${getFormats(locale).join(' • ')})`;
