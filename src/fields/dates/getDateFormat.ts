import { i18n } from '@/i18n/i18n';
import { DEFAULT_LOCALE, type SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { lookUp } from '@/utils/lookUp';
import { DateDisplayFormat } from './dateDisplayFormats';
import type { DateValue } from './DateValue';
import { formatWallClock } from './formatWallClock';
import { localizePattern } from './localizePattern';
import { asWallClock, utcStringIntoZonedDate } from './timeZone';
import { WallClock, type CalendarDay, type Moment } from './WallClock';

type Locale = SelectedLocaleModel | undefined;

interface Forms {
  /** The English patterns of each display format, without and with the year. */
  [displayFormat: string]: readonly [string, string] | undefined;
}

const monthFirst: Forms = {
  compact: ['MMM d', 'MMM d, yyyy'],
  standard: ['MMM d', 'MMM d, yyyy'],
  long: ['MMMM d', 'MMMM d, yyyy'],
  full: ['EEEE, MMMM d', 'EEEE, MMMM d, yyyy'],
};
const dayFirst: Forms = {
  compact: ['d MMM', 'd MMM yyyy'],
  standard: ['d MMM', 'd MMM yyyy'],
  long: ['d MMMM', 'd MMMM yyyy'],
  full: ['EEEE, d MMMM', 'EEEE, d MMMM yyyy'],
};
function getForms({ date_format }: SelectedLocaleModel) {
  return !date_format || date_format.startsWith('M') ? monthFirst : dayFirst;
}

export function isTwelveHours(locale: Locale) {
  return (locale ?? DEFAULT_LOCALE).local_time_format === '12h';
}

export function getTimePattern(is12hFormat: boolean) {
  return is12hFormat ? 'h:mm a' : 'HH:mm';
}

/** Distinguishes a date pattern from the name of a display format that is unknown here. */
const datePattern = /^[yYMLdDEPHhmsap\s,./:'-]+$/;

/** Converts the date format in a member's preferences, such as "MM/DD/YYYY", to a date-fns pattern. */
export function toDateFnsFormat(dateFormat: string) {
  return /[DY]/.test(dateFormat) ? dateFormat.replace(/D/g, 'd').replace(/Y/g, 'y') : dateFormat;
}

/** Formats wall-clock time in the interface language, which may write the parts of the pattern in another order. */
export function dateFormat(reading: WallClock, pattern: string) {
  const { language } = i18n;
  return formatWallClock(reading, localizePattern(toDateFnsFormat(pattern), language), language);
}

/**
 * Formats a stored date for the member. Without a time it is a UTC day: to show the day of a moment, convert it with
 * `utcStringIntoZonedDate` first.
 *
 * @param displayFormat the name of a display format, or a date pattern; anything else means "standard".
 * A pattern that contains a time shows it in the member's time zone, even without `includeTime`.
 */
export function getDateFormat(
  date: Moment | WallClock | CalendarDay | null | undefined,
  displayFormat: string | null | undefined,
  locale: Locale,
  includeTime = false,
  includeYear = false,
) {
  if (!date) return '';
  const preference = locale ?? DEFAULT_LOCALE;
  const forms = getForms(preference);
  const format = displayFormat || DateDisplayFormat.standard;
  const form = lookUp(forms, format) ?? (datePattern.test(format) ? undefined : forms.standard);

  let pattern = form ? form[includeYear ? 1 : 0] : toDateFnsFormat(format);
  const hasTime = !form && /[hHp]/.test(pattern);
  // "p" depends on the language, but the member's preferences decide between a 12- and a 24-hour clock.
  const hasShortTime = pattern.endsWith('p');
  if (hasShortTime) pattern = pattern.slice(0, -1);
  const addsTime = hasShortTime || (includeTime && !hasTime);
  const isMoment = hasTime || addsTime;
  const reading =
    date instanceof WallClock ? date : isMoment ? utcStringIntoZonedDate(date as Moment) : asWallClock(date);
  const day = pattern && dateFormat(reading, pattern);
  if (!addsTime) return day;
  // Formatted separately, because few texts of days and times are cached for many moments.
  const time = formatWallClock(reading, getTimePattern(isTwelveHours(preference)), i18n.language);
  return [day, time].filter(Boolean).join(/^(ja|zh)/.test(i18n.language) ? ' ' : ', ');
}

export function getFormattedDate({
  dateValue,
  displayFormat,
  locale,
  isIncludeYear = false,
}: {
  dateValue: Partial<DateValue> | null | undefined;
  displayFormat?: string | null;
  locale: Locale;
  isIncludeYear?: boolean;
}) {
  return getDateFormat(dateValue?.date, displayFormat, locale, dateValue?.include_time, isIncludeYear);
}
