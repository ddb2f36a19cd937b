import { i18n } from '@/i18n/i18n';
import { DEFAULT_LOCALE, type SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { DateDisplayFormat } from './dateDisplayFormats';
import type { DateValue } from './DateValue';
import { formatWallClock } from './formatWallClock';
import { asWallClock, utcStringIntoZonedDate } from './timeZone';
import { WallClock, type CalendarDay, type Moment } from './WallClock';

type Locale = SelectedLocaleModel | undefined;

interface Forms {
  /** Each display format without and with the year. */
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
const eastAsian: Forms = {
  compact: ['M月d日', 'yyyy年M月d日'],
  standard: ['M月d日', 'yyyy年M月d日'],
  long: ['M月d日', 'yyyy年M月d日'],
  full: ['M月d日 EEEE', 'yyyy年M月d日 EEEE'],
};

function getForms({ date_format }: SelectedLocaleModel) {
  if (i18n.language === 'ja' || i18n.language === 'zh-hans') return eastAsian;
  return !date_format || date_format.startsWith('M') ? monthFirst : dayFirst;
}

export function isTwelveHours(locale: Locale) {
  return (locale ?? DEFAULT_LOCALE).local_time_format === '12h';
}

export function getTimePattern(is12hFormat: boolean) {
  return is12hFormat ? 'h:mm a' : 'HH:mm';
}

/** Tells a date pattern from the name of a format that only other field types, or other clients, know. */
const datePattern = /^[yYMLdDEPHhmsap\s,./:'-]+$/;

/** A member's date format, such as "MM/DD/YYYY", as a pattern of the date library. */
export function toDateFnsFormat(dateFormat: string) {
  return dateFormat.replace(/D/g, 'd').replace(/Y/g, 'y');
}

/** Writes a reading in a pattern, in the words of the interface language. */
export function dateFormat(reading: WallClock, pattern: string) {
  return formatWallClock(reading, toDateFnsFormat(pattern), i18n.language);
}

/**
 * A stored date as members see it. Without a time it is the stored UTC day, so a moment that is to
 * be shown as a day goes through `utcStringIntoZonedDate` first.
 *
 * @param displayFormat a display format's name or a date pattern; any other text means "standard".
 * A pattern that writes a time shows the member's clock whether or not `includeTime` is set.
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
  const form = forms[format] ?? (datePattern.test(format) ? undefined : forms.standard);

  let pattern = form ? form[includeYear ? 1 : 0] : toDateFnsFormat(format);
  let hasTime = !form && /[hHp]/.test(pattern);
  // "p" would follow the language instead of the member's choice of a 12- or 24-hour clock.
  const hasShortTime = pattern.endsWith('p');
  if (hasShortTime) pattern = pattern.slice(0, -1);
  if (hasShortTime || (includeTime && !hasTime)) {
    pattern = [pattern, getTimePattern(isTwelveHours(preference))].filter(Boolean).join(', ');
    hasTime = true;
  }
  const reading =
    date instanceof WallClock ? date : hasTime ? utcStringIntoZonedDate(date as Moment) : asWallClock(date);
  return formatWallClock(reading, pattern, i18n.language);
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
