/*
 * Checks which days a date condition matches, for single dates and for ranges. The clock stands
 * still at a moment when UTC and the member's time zone have different dates, so a mix-up of the
 * two shows up as a wrong day. The tests go through the field configs' filterPredicate, except the
 * last, which calls handleDateFilter itself. They share the clock and the time zone, so a test
 * that moves the clock affects those after it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { DateModes } from '@/model/fields/DateModes';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { Comparisons } from '@/model/reports/Comparisons';
import { DateFieldConfig } from '../configs/DateFieldConfig';
import { DateRangeFieldConfig } from '../configs/DateRangeFieldConfig';
import { handleDateFilter, type DateFilterValueModel } from './dateFilter';
import { UserTimezone } from './UserTimezone';

// It is already the 16th in Auckland.
beforeAll(() => {
  // 20:00 UTC on the 15th is 08:00 on the 16th in Auckland, which is 12 hours ahead in May. Only
  // Date is faked, so real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-05-15T20:00:00Z') });
  UserTimezone.default().setUseTimezone('Pacific/Auckland');
});
afterAll(() => void vi.useRealTimers());

const field = {} as FieldModel;

/**
 * Returns the matching days in their given order, so a test can compare them with a slice or a
 * choice of its input.
 */
function getMatches(comparison: Comparisons, value: unknown, days: readonly (string | null)[]) {
  const condition = { field: 'date', comparison, value };
  return days.filter((day) =>
    DateFieldConfig.filterPredicate(condition, field, { date: day, include_time: false }),
  );
}

const mode = (date_mode: DateModes, date_mode_value: DateFilterValueModel['date_mode_value'] = null) => ({
  date_mode,
  date_mode_value,
  label: '',
});

// The first and last day of each period.
test.each([
  ['today', null, '2024-05-16', '2024-05-16'],
  ['tomorrow', null, '2024-05-17', '2024-05-17'],
  ['yesterday', null, '2024-05-15', '2024-05-15'],
  ['past_week', null, '2024-05-09', '2024-05-16'],
  ['one_week_ago', null, '2024-05-09', '2024-05-16'],
  ['next_week', null, '2024-05-16', '2024-05-23'],
  ['one_week_from_now', null, '2024-05-16', '2024-05-23'],
  ['past_month', null, '2024-04-16', '2024-05-16'],
  ['one_month_ago', null, '2024-04-16', '2024-05-16'],
  ['next_month', null, '2024-05-16', '2024-06-16'],
  ['one_month_from_now', null, '2024-05-16', '2024-06-16'],
  ['past_year', null, '2023-05-16', '2024-05-16'],
  ['one_year_ago', null, '2023-05-16', '2024-05-16'],
  ['next_year', null, '2024-05-16', '2025-05-16'],
  ['one_year_from_now', null, '2024-05-16', '2025-05-16'],
  ['past_number_of_days', '3', '2024-05-13', '2024-05-16'],
  ['past_number_of_days', '0', '2024-05-16', '2024-05-16'],
  ['next_number_of_days', '3', '2024-05-16', '2024-05-19'],
  ['exact_date', '2024-02-29', '2024-02-29', '2024-02-29'],
  ['exact_date', null, '2024-05-16', '2024-05-16'],
  ['exact_date_time', '2024-05-09T14:30:00.000Z', '2024-05-10', '2024-05-10'],
  ['date_range', { lower: '2024-02-28', upper: '2024-03-01' }, '2024-02-28', '2024-03-01'],
] as const)('"%s" %j reaches from %s to %s', (name, count, first, last) => {
  // Adding whole days of milliseconds is exact here, since the dates are in UTC, which has no
  // clock changes.
  const shift = (day: string, days: number) => new Date(Date.parse(day) + days * 86_400_000).toISOString();
  // The day before the period, its two ends and the day after. For "today" these are the 15th,
  // 16th, 16th and 17th, so the middle two are equal and both must match.
  const days = [shift(first, -1), shift(first, 0), shift(last, 0), shift(last, 1)];
  expect(getMatches('is', mode(name, count), days)).toEqual(days.slice(1, 3));
  // "is_not" has to be the exact complement, so only the two outer days remain.
  expect(getMatches('is_not', mode(name, count), days)).toEqual([days[0], days[3]]);
});

const days = ['2024-05-09T00:00:00Z', '2024-05-10T00:00:00Z', '2024-05-11T00:00:00Z', null];

// The numbers are indexes into `days`. The null has no day to compare, so it fails each "before"
// and "after" but passes "is_not". "contains" is no date comparison and lets everything through.
test.each([
  ['is_before', [0]],
  ['is_on_or_before', [0, 1]],
  ['is_after', [2]],
  ['is_on_or_after', [1, 2]],
  ['is_not', [0, 2, 3]],
  ['is_empty', [3]],
  ['is_not_empty', [0, 1, 2]],
  ['contains', [0, 1, 2, 3]],
] as const)('"%s" 10 May', (comparison, expected) => {
  const wanted = mode('exact_date', '2024-05-10');
  expect(getMatches(comparison, wanted, days)).toEqual(expected.map((index) => days[index]));
});

test('an invalid period matches nothing', () => {
  // An unknown mode has no period, and a text or null is not a condition object. In these cases
  // getBounds returns undefined, so "is" fails and "is_not" holds, even for the null day.
  for (const value of [mode('past_number_of_days', 'soon'), { date_mode: 'someday' }, 'x', null]) {
    expect(getMatches('is', value, days)).toEqual([]);
    expect(getMatches('is_not', value, days)).toEqual(days);
  }
});

test('a date with a time counts on the day that the member sees', () => {
  const condition = { field: 'date', comparison: 'is', value: mode('today') } as const;
  const holds = (date: string) =>
    DateFieldConfig.filterPredicate(condition, field, { date, include_time: true });
  // Midnight in Auckland is 12:00 UTC: the first moment is 23:59 on the 15th, the second 00:00 on
  // the 16th.
  expect([holds('2024-05-15T11:59:00Z'), holds('2024-05-15T12:00:00Z')]).toEqual([false, true]);
});

test('the cached period follows edits of the filter and the current day', () => {
  // The same object must be passed again after each edit, because the cache is keyed by the
  // object; a new one would never meet a kept period.
  const value = mode('past_number_of_days', '1') as DateFilterValueModel;
  const days = ['2024-05-14T00:00:00Z', '2024-05-17T00:00:00Z'];
  expect(getMatches('is', value, days)).toEqual([]);
  // The period grows from 15–16 May to 14–16 May, which now includes the first day.
  value.date_mode_value = '2';
  expect(getMatches('is', value, days)).toEqual([days[0]]);
  const range = { lower: '2024-05-01', upper: '2024-05-15' };
  const exact = mode('date_range', range);
  expect(getMatches('is', exact, days)).toEqual([days[0]]);
  // Only the nested range changes, while `date_mode_value` remains the same object. The cache must
  // therefore compare the ends themselves.
  range.upper = '2024-05-31';
  expect(getMatches('is', exact, days)).toEqual(days);
  // It is now the 17th in Auckland, so two days back reach from the 15th to the 17th: the 14th
  // drops out and the 17th comes in.
  vi.setSystemTime(new Date('2024-05-16T20:00:00Z'));
  expect(getMatches('is', value, days)).toEqual([days[1]]);
  vi.setSystemTime(new Date('2024-05-15T20:00:00Z'));
});

test('a range is compared by the end that the condition names', () => {
  const range = {
    from_date: { date: '2024-05-01T00:00:00Z', include_time: false },
    to_date: { date: '2024-05-20T00:00:00Z', include_time: false },
  };
  const condition = { field: 'range', comparison: 'is_before', value: mode('today') } as const;
  const fromStart = { ...condition, extraData: { direction: 'from_date' } };
  // Without a direction the end counts, and 20 May is not before 16 May. With `from_date` the
  // start counts, and 1 May is.
  expect(DateRangeFieldConfig.filterPredicate(condition, field, range)).toBe(false);
  expect(DateRangeFieldConfig.filterPredicate(fromStart, field, range)).toBe(true);
});

test('a month ago at the end of a longer month is its last day', () => {
  vi.setSystemTime(new Date('2024-03-31T00:00:00Z'));
  // February has no 31st, so date-fns takes its last day, the 29th in 2024. The far end of a
  // period that looks back stays at the start of its day.
  expect(handleDateFilter(mode('past_month'))?.upper.toISOString()).toBe('2024-02-29T00:00:00.000Z');
});
