import { isEqual } from '@/utils/lists';
import type { FieldConfig } from '../FieldConfig';
import { mergeParts } from '../mergeValues';
import { memberOf } from '../readValue';
import type { DateRangeValue, DateValue } from './DateValue';
import { readDateValue } from './dateValues';
import {
  getTime,
  resetTime,
  serverToLocalDate,
  startOfDayUtc,
  todayAtTimeZone,
  zonedStringIntoUTCDate,
} from './timeZone';

/** The end of a range. */
export const Range = { start: 0, end: 1 } as const;
export type Range = (typeof Range)[keyof typeof Range];

type PartialDateValue = Partial<DateValue> | null | undefined;
type PartialRange = { from_date?: PartialDateValue; to_date?: PartialDateValue } | null | undefined;

/** A date that cannot be read counts as missing. */
function completeEnd(end: PartialDateValue): DateValue {
  return { date: readDateValue(end)?.date ?? '', include_time: memberOf(end, 'include_time') === true };
}

/** Fills in the missing parts of a stored range. */
export function initialDateRange(value: PartialRange): DateRangeValue {
  return { from_date: completeEnd(value?.from_date), to_date: completeEnd(value?.to_date) };
}

/** The date of the given end, as shown in the calendar. */
export function calendarTransformValue(range: PartialRange, end: Range): DateValue {
  return completeEnd(end === Range.start ? range?.from_date : range?.to_date);
}

export function clearRangeDate(range: DateRangeValue, end: Range): DateRangeValue {
  return { ...range, [end === Range.start ? 'from_date' : 'to_date']: completeEnd(null) };
}

/** The day on which the member sees the date. */
const dayOf = ({ date, include_time: hasTime }: DateValue) => startOfDayUtc(serverToLocalDate(date, hasTime));

function isBefore(first: DateValue, second: DateValue): boolean {
  if (first.include_time === second.include_time)
    return getTime(first.date ?? '') < getTime(second.date ?? '');
  // Only one has a time, and it may be any time of the other's day.
  return dayOf(first) <= dayOf(second);
}

/** Swaps the ends if they are in the wrong order. */
export function formatSubmitDate(range: DateRangeValue): DateRangeValue {
  const { from_date: start, to_date: end } = range;
  if (!start.date || !end.date || isBefore(start, end)) return range;
  return { ...range, from_date: end, to_date: start };
}

/** Keeps the end that only others have changed. Whoever has moved the whole range has chosen both ends together. */
export const mergeDateRange: NonNullable<FieldConfig['mergeValue']> = (field, opened, mine, stored) => {
  if (!mine) return mine;
  // The missing end of a new record has no date, and that of an edited one an empty text.
  const versions = [opened, mine, stored].map((value) => ({
    ...(value as object | null),
    ...initialDateRange(value as PartialRange),
  }));
  const isContested = (['from_date', 'to_date'] as const).some((name) => {
    const [before, own, theirs] = versions.map((version) => version[name]);
    return !isEqual(before, own) && !isEqual(before, theirs) && !isEqual(own, theirs);
  });
  const merged = mergeParts(field, versions[0], versions[1], versions[2]) as DateRangeValue;
  return isContested || formatSubmitDate(merged) !== merged ? mine : merged;
};

/**
 * Like `formatSubmitDate`, but if one end is missing, it is set to today. A start alone that is later than today is a
 * single day.
 */
export function formatSubmitData(range: DateRangeValue): DateRangeValue {
  const { from_date: start, to_date: end } = range;
  if (!start.date && !end.date) return range;
  const lastDay = new Date(Math.max(todayAtTimeZone().getTime(), start.date ? dayOf(start) : 0));
  return formatSubmitDate({
    ...range,
    from_date: start.date ? start : end,
    to_date: start.date && end.date ? end : { date: resetTime(lastDay.toISOString()), include_time: false },
  });
}

/**
 * Sets the focused end of a range to a picked date. If the other end is empty, it gets the focus next; if the ends
 * are in the wrong order now, they are swapped.
 */
export function onDateRangeChange(
  range: DateRangeValue,
  picked: PartialDateValue,
  focusedRange: Range,
): { changedRange: DateRangeValue; focusedRange: Range } {
  const date = completeEnd(picked);
  const isStart = focusedRange === Range.start;
  const other = isStart ? range.to_date : range.from_date;
  const otherRange = isStart ? Range.end : Range.start;
  const withEnds = (own: DateValue, opposite: DateValue): DateRangeValue => ({
    ...range,
    from_date: isStart ? own : opposite,
    to_date: isStart ? opposite : own,
  });

  if (!other.date) return { changedRange: withEnds(date, other), focusedRange: otherRange };
  const isInOrder = isStart ? isBefore(date, other) : isBefore(other, date);
  return isInOrder
    ? { changedRange: withEnds(date, other), focusedRange }
    : { changedRange: withEnds(other, date), focusedRange: otherRange };
}

/**
 * Adds a time that is picked while the focused end is still empty. Picking a day moves the focus to the other end, so the
 * time belongs to the day that was just picked. If that day already has a time, the new one becomes the other end, on the
 * same day.
 */
export function addTimeToRange(
  range: DateRangeValue,
  moment: DateValue,
  focusedRange: Range,
): ReturnType<typeof onDateRangeChange> {
  const isStart = focusedRange === Range.start;
  const other = isStart ? range.to_date : range.from_date;
  if (!other.date) return onDateRangeChange(range, moment, focusedRange);
  const [day, time] = [other, moment].map((end) =>
    serverToLocalDate(end.date, end.include_time).toISOString(),
  );
  const date = zonedStringIntoUTCDate(`${day!.slice(0, 10)}${time!.slice(10)}`).toISOString();
  const timed = { date, include_time: true };
  if (other.include_time) return onDateRangeChange(range, timed, focusedRange);
  return {
    changedRange: { ...range, [isStart ? 'to_date' : 'from_date']: timed },
    focusedRange: isStart ? Range.end : Range.start,
  };
}
