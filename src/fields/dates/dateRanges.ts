import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { memberOf } from '../readValue';
import type { DateValue } from './DateValue';
import { readDateValue } from './dateValues';
import { getFormattedDate } from './getDateFormat';
import { serverToLocalDate, utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

type Locale = SelectedLocaleModel | undefined;
type PartialDateValue = Partial<DateValue> | null | undefined;
type PartialRange = { from_date?: PartialDateValue; to_date?: PartialDateValue } | null | undefined;

/** The two ends of a due date or date range, each undefined when it is not set. */
export function readDateRange(value: unknown) {
  return {
    from_date: readDateValue(memberOf(value, 'from_date')),
    to_date: readDateValue(memberOf(value, 'to_date')),
  };
}

/** The year of a moment in the member's time zone. */
export function getFullYear(moment?: Moment | null) {
  return utcStringIntoZonedDate(moment).getFullYear();
}

function isInAnotherYear(value: PartialDateValue) {
  return !!value?.date && serverToLocalDate(value.date, value.include_time).getFullYear() !== getFullYear();
}

/** Whether the year must be shown. */
export function isIncludeYear(value: PartialRange | PartialDateValue) {
  if (!value) return false;
  if ('from_date' in value || 'to_date' in value) {
    return isInAnotherYear(value.from_date) || isInAnotherYear(value.to_date);
  }
  return isInAnotherYear(value as PartialDateValue);
}

/** Both ends of a range formatted; an empty string for an end without a date. */
export function getRangeTexts(
  value: PartialRange,
  displayFormat: string | null | undefined,
  locale: Locale,
  includeYear = isIncludeYear(value),
) {
  return [value?.from_date, value?.to_date].map((dateValue) =>
    getFormattedDate({ dateValue, displayFormat, locale, isIncludeYear: includeYear }),
  ) as [string, string];
}

/** A range formatted as one text; without the arrow if one end is missing. */
export function getFormattedDateRange(
  value: PartialRange,
  displayFormat: string | null | undefined,
  locale: Locale,
  includeYear?: boolean,
) {
  return getRangeTexts(value, displayFormat, locale, includeYear).filter(Boolean).join(' → ');
}

export function getDateRangeTitle(
  value: PartialRange,
  locale: Locale,
  displayFormat: string | null | undefined,
) {
  return getFormattedDateRange(value, displayFormat, locale);
}
