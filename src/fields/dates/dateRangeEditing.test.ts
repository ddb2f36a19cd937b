/*
 * Checks how a date range changes while a member picks days and times, and how it is completed and
 * ordered when saved. Days without a time are stored as midnight UTC, while moments with a time
 * depend on the member's time zone, so several tests set that zone first. The clock is real, so
 * rows that need a past or future day use years far from now.
 */
import { afterEach, expect, test } from 'vitest';
import {
  addTimeToRange,
  formatSubmitData,
  formatSubmitDate,
  initialDateRange,
  onDateRangeChange,
  Range,
} from './dateRangeEditing';
import { todayAtTimeZone } from './timeZone';
import { UserTimezone } from './UserTimezone';

/**
 * An empty day stays an empty date instead of becoming a lone time, and so stands for an end that
 * is not set.
 */
const at = (day: string) => ({ date: day && `${day}T00:00:00.000Z`, include_time: false });
const range = (start: string, end: string) => ({ from_date: at(start), to_date: at(end) });
const daysOf = ({ from_date: start, to_date: end }: ReturnType<typeof range>) =>
  [start, end].map(({ date }) => date.slice(0, 10));

const { start, end } = Range;

// Each row has the range, the picked day, the focused end, the expected days and the next focus.
// The ends swap if the pick would reverse them. Focus goes to an end that is still empty, or else
// to the one that now holds the picked day: 20 May picked as the start of a range ending on 10 May
// becomes its end.
test.each([
  [
    'the start before the end',
    range('', '2024-05-10'),
    '2024-05-01',
    start,
    ['2024-05-01', '2024-05-10'],
    start,
  ],
  ['a start after the end', range('', '2024-05-10'), '2024-05-20', start, ['2024-05-10', '2024-05-20'], end],
  ['the first start', range('', ''), '2024-05-01', start, ['2024-05-01', ''], end],
  ['the end after the start', range('2024-05-01', ''), '2024-05-09', end, ['2024-05-01', '2024-05-09'], end],
  [
    'an end before the start',
    range('2024-05-10', ''),
    '2024-05-02',
    end,
    ['2024-05-02', '2024-05-10'],
    start,
  ],
  ['the first end', range('', ''), '2024-05-09', end, ['', '2024-05-09'], start],
])('picking %s', (_name, value, day, focus, days, nextFocus) => {
  const result = onDateRangeChange(value, at(day), focus);
  expect([daysOf(result.changedRange as ReturnType<typeof range>), result.focusedRange]).toEqual([
    days,
    nextFocus,
  ]);
});

const today = todayAtTimeZone().toISOString().slice(0, 10);

// A missing end becomes today, and the two are put in order, so a past end alone turns into the
// start. A future start alone is used for both ends.
test.each([
  ['future start alone', range('2999-01-01', ''), ['2999-01-01', '2999-01-01']],
  ['past start alone', range('2020-01-01', ''), ['2020-01-01', today]],
  ['future end alone', range('', '2999-01-01'), [today, '2999-01-01']],
  ['past end alone', range('', '2020-01-01'), ['2020-01-01', today]],
  ['reversed ends', range('2024-02-02', '2024-01-01'), ['2024-01-01', '2024-02-02']],
  ['nothing', range('', ''), ['', '']],
])('a saved range: %s', (_name, value, days) => {
  expect(daysOf(formatSubmitData(value) as ReturnType<typeof range>)).toEqual(days);
});

test('the end that is completed is a day without a time, like all others', () => {
  const { to_date } = formatSubmitData(range('2020-01-01', ''));
  expect(to_date).toEqual({ date: `${today}T00:00:00.000Z`, include_time: false });
});

// The time zone is shared by the whole module, so one set by a test would otherwise carry over to
// the next.
afterEach(() => UserTimezone.default().setUseTimezone('UTC'));

const NEW_YORK = 'America/New_York';
const moment = (date: string) => ({ date, include_time: true });

// Compared as stored, the first two ranges look reversed. 02:00 UTC on the 6th is 22:00 on the 5th
// in New York, and 23:00 UTC on the 4th is 08:00 on the 5th in Tokyo. In the third, the end is a
// whole day, so a morning on it is not later.
test.each([
  {
    what: 'an evening to the next day',
    zone: NEW_YORK,
    from: moment('2024-05-06T02:00:00.000Z'),
    to: at('2024-05-06'),
  },
  {
    what: 'a day to its morning',
    zone: 'Asia/Tokyo',
    from: at('2024-05-05'),
    to: moment('2024-05-04T23:00:00.000Z'),
  },
  {
    what: 'a morning to its day',
    zone: 'UTC',
    from: moment('2024-05-05T08:00:00.000Z'),
    to: at('2024-05-05'),
  },
])('$what is in order where the member is', ({ zone, from, to }) => {
  UserTimezone.default().setUseTimezone(zone);
  const value = { from_date: from, to_date: to };
  expect(formatSubmitDate(value)).toEqual(value);
  // Picking either end last must give the same range, without a swap.
  expect(onDateRangeChange({ ...value, to_date: at('') }, to, end).changedRange).toEqual(value);
  expect(onDateRangeChange({ ...value, from_date: at('') }, from, start).changedRange).toEqual(value);
});

test('a due date may keep a single end', () => {
  // The missing start is filled in as an empty end. formatSubmitDate leaves it so, whereas
  // formatSubmitData would complete it.
  const dueDate = initialDateRange({ to_date: { date: '2024-01-01T00:00:00.000Z' } });
  expect(formatSubmitDate(dueDate)).toEqual(range('', '2024-01-01'));
});

test.each([
  {
    what: 'the day that was just picked',
    from: at(''),
    to: at('2024-05-31'),
    focus: start,
    ends: ['', '2024-06-01T01:30:00.000Z'],
    nextFocus: end,
  },
  {
    what: 'the other end of a day that has one',
    from: moment('2024-05-31T13:00:00.000Z'),
    to: at(''),
    focus: end,
    ends: ['2024-05-31T13:00:00.000Z', '2024-06-01T01:30:00.000Z'],
    nextFocus: end,
  },
])('a time without a day is for $what', ({ from, to, focus, ends, nextFocus }) => {
  UserTimezone.default().setUseTimezone(NEW_YORK);
  // This is 21:30 on 3 May in New York. Only the time of day is used: on 31 May it gives 01:30 UTC
  // on 1 June.
  const now = moment('2024-05-04T01:30:00.000Z');
  const { changedRange, focusedRange } = addTimeToRange({ from_date: from, to_date: to }, now, focus);
  expect([changedRange.from_date.date, changedRange.to_date.date]).toEqual(ends);
  expect(focusedRange).toBe(nextFocus);
});
