/*
 * Builds the history components of types shown as one text, by handing textOnEachSide a function
 * that runs as a hook while rendering and returns a formatter. The hook part reads what both sides
 * share, such as the locale, currencies or members, and the formatter then gets the value of a
 * side unless it is null or undefined. A formatter returns null to leave its side out; an empty
 * string would still draw a box, which is why many of them end in a fallback to null.
 */
import { useCurrencies } from '@/cells/parts/useCurrencies';
import { useDateLocale } from '@/cells/parts/useDateLocale';
import { getDisplayFieldValue } from '@/fields/configs/AddressFieldConfig';
import { getFormattedDateRange, isIncludeYear, readDateRange } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { formatDuration } from '@/fields/dates/durations';
import { getFormattedDate, isTwelveHours } from '@/fields/dates/getDateFormat';
import { formatTime, getMinutesOfDay } from '@/fields/dates/timeOfDay';
import { formatDecimal } from '@/fields/decimals';
import { toNumber } from '@/fields/numberComparisons';
import { asList, flatList, memberOf, plainText, textMember } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { getSetting } from '@/model/fields/missingSettings';
import { useStores } from '@/stores/useStores';
import { textOnEachSide } from './textOnEachSide';

// The types whose value is one text. In a history, the number 0 counts as no value.

type DecimalFormat = Parameters<typeof formatDecimal>[1];

/**
 * Zero and NaN are both falsy, so neither is formatted. The format is spread after the decimals
 * and adds the separator, prefix or suffix of the calling type.
 */
function formatNumberValue(value: unknown, { precision }: FieldParamsModel, format: DecimalFormat) {
  return toNumber(value) ? formatDecimal(value, { decimals: precision, ...format }) : null;
}

/**
 * Missing names are dropped before joining, so a first name alone gets no trailing space, and no
 * names at all give null.
 */
function joinWords(value: unknown, ...keys: string[]) {
  return (
    keys
      .map((key) => textMember(value, key))
      .filter(Boolean)
      .join(' ') || null
  );
}

/**
 * The strict comparison catches the number 0 but not the text "0".
 */
export const TextField = textOnEachSide(() => (value) => (value === 0 ? null : plainText(value) || null));

export const NumberField = textOnEachSide(
  (params) => (value) => formatNumberValue(value, params, { hasSeparator: params.separator }),
);

function useAmountFormat(params: FieldParamsModel) {
  // Without a matching currency the prefix is undefined, and the amount is formatted without a
  // sign.
  const prefix = useCurrencies(getSetting('currencyfield', params, 'currency'))?.sign;
  return (value: unknown) => formatNumberValue(value, params, { hasSeparator: params.separator, prefix });
}
export const CurrencyField = textOnEachSide(useAmountFormat);

export const PercentField = textOnEachSide(
  (params) => (value) => formatNumberValue(value, params, { hasSeparator: true, suffix: ' %' }),
);

export const DurationField = textOnEachSide(
  (params) => (value) =>
    formatDuration(
      Number.parseInt(plainText(value), 10),
      getSetting('durationfield', params, 'duration_format'),
      getSetting('durationfield', params, 'display_format'),
    ) || null,
);

export const TimeTrackingField = textOnEachSide(() => (value) => {
  // The total counts only when there is at least one log; a stored total without logs is left out.
  const hasLogs = asList(memberOf(value, 'time_track_logs')).length > 0;
  return (hasLogs && formatDuration(toNumber(memberOf(value, 'total_duration')), 'hh:mm', 'compact')) || null;
});

/** As stored, like everywhere else: a time of day has no time zone. */
function useTimeFormat() {
  const is12hFormat = isTwelveHours(useDateLocale());
  // NaN marks a value that is no time of day, so midnight, minute 0, is still shown.
  return (value: unknown) => (Number.isNaN(getMinutesOfDay(value)) ? null : formatTime(value, is12hFormat));
}
export const TimeField = textOnEachSide(useTimeFormat);

function useDateFormat({ display_format: displayFormat }: FieldParamsModel) {
  const locale = useDateLocale();
  return (value: unknown) => {
    const dateValue = readDateValue(value);
    return (
      getFormattedDate({ dateValue, displayFormat, locale, isIncludeYear: isIncludeYear(dateValue) }) || null
    );
  };
}
export const DateField = textOnEachSide(useDateFormat);

function useDueDateFormat({ display_format: displayFormat }: FieldParamsModel) {
  const locale = useDateLocale();
  return (value: unknown) => {
    const range = readDateRange(value);
    // The end alone decides whether a due date is shown, whereas a date range below needs both its
    // ends.
    return range.to_date ? getFormattedDateRange(range, displayFormat, locale) : null;
  };
}
export const DueDateField = textOnEachSide(useDueDateFormat);

/** Date ranges without the "pill" format. */
function useDateRangeFormat({ display_format: displayFormat }: FieldParamsModel) {
  const locale = useDateLocale();
  return (value: unknown) => {
    const range = readDateRange(value);
    return range.from_date && range.to_date ? getFormattedDateRange(range, displayFormat, locale) : null;
  };
}
export const DateRangeTextField = textOnEachSide(useDateRangeFormat);

export const FullNameField = textOnEachSide(() => (value) => joinWords(value, 'first_name', 'last_name'));

/** Addresses in one line. */
export const AddressLineField = textOnEachSide(
  () => (value) => textMember(value, 'sys_root') || getDisplayFieldValue(value) || null,
);

function useMemberNames() {
  const { members } = useStores().memberStore;
  return (value: unknown) => {
    // No ids mean no value, so the side is left out. Ids that match no member give an empty string
    // instead, which draws an empty box. Names follow the order of the store, not of the value,
    // and a repeated id yields one name.
    const ids = new Set(flatList(value));
    if (ids.size === 0) return null;
    return members
      .filter(({ id }) => ids.has(id))
      .map(({ fullName, email }) => joinWords(fullName, 'first_name', 'last_name') ?? plainText(email?.[0]))
      .join(', ');
  };
}
export const UserField = textOnEachSide(useMemberNames);
