/*
 * Builds lists of date display formats, giving each one a translated title and a sample text. For
 * single dates the sample is today's date; for ranges it is the range that the caller passes in.
 * Both lists follow the order of their format objects, and only the compact sample leaves out the
 * year.
 */
import { i18n } from '@/i18n/i18n';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { DateDisplayFormat, DateDisplayFormatWithPill } from './dateDisplayFormats';
import { getFormattedDateRange } from './dateRanges';
import type { DateRangeValue } from './DateValue';
import { getDateFormat } from './getDateFormat';
import { utcStringIntoZonedDate } from './timeZone';

type Locale = SelectedLocaleModel | undefined;

export interface DateFormatEntry {
  slug: DateDisplayFormatWithPill;
  title: string;
  /** A sample date in this format. */
  value: string;
  dates?: { dateFrom: string; dateTo: string };
}

/**
 * The record type makes the compiler demand a title for each format, including the pill. These are
 * keys, translated on each call, so the titles follow the current language.
 */
const titles: Record<DateDisplayFormatWithPill, string> = {
  compact: 'field-types.duration.settings.compact',
  standard: 'field-types.duration.settings.standard',
  long: 'field-types.duration.settings.long',
  pill: 'field-types.time-tracking.settings.format-modal.pill',
};

/** The display formats of date and due date fields. */
export function getDateDisplayFormats(locale: Locale): DateFormatEntry[] {
  // Read once, so that all samples show the same day even if midnight passes in between.
  const today = utcStringIntoZonedDate();
  return Object.values(DateDisplayFormat).map((slug) => ({
    slug,
    title: i18n.t(titles[slug]),
    value: getDateFormat(today, slug, locale, false, slug !== 'compact'),
  }));
}

/** The display formats of date ranges. */
export function getDateDisplayFormatsWithPill({
  dateFrom,
  dateTo,
  locale,
}: {
  dateFrom: string;
  dateTo: string;
  locale: Locale;
}): DateFormatEntry[] {
  const range = {
    from_date: { date: dateFrom, include_time: false },
    to_date: { date: dateTo, include_time: false },
  } satisfies DateRangeValue;
  return Object.values(DateDisplayFormatWithPill).map((slug) => ({
    slug,
    title: i18n.t(titles[slug]),
    value: getFormattedDateRange(range, slug, locale, slug !== 'compact'),
    dates: { dateFrom, dateTo },
  }));
}
