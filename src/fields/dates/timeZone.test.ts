/*
 * Checks the conversion between stored moments and the member's wall clock, and the code built on
 * it: texts, due dates, calendar events, filters, sorting and profile dates. Two zones are kept
 * apart: the device's, set through `process.env.TZ` for each group, and the member's, set through
 * `UserTimezone`. Results must depend on the member's zone alone, so the same expectations hold on
 * each device. Before each test of a group the clock and the member's zone are reset, so a test
 * may change both freely.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { DateFieldConfig } from '../configs/DateFieldConfig';
import { DueDateFieldConfig } from '../configs/DueDateFieldConfig';
import { TimeFieldConfig } from '../configs/TimeFieldConfig';
import { CalendarDate } from './CalendarDate';
import { getEvents, getOverdueDays, type CalendarItem } from './calendarEvents';
import { getDateRange, getRelativeTopInDay } from './calendarLayout';
import { isLastMonth, isLastYear, isThisMonth, isThisWeek, isToday } from './datePredicates';
import { getDefaultDay } from './dateValues';
import { formatInProfileTimeZone } from './formatInProfileTimeZone';
import { getDateFormat } from './getDateFormat';
import { getUserData } from './profileDates';
import { getNotificationTime } from './relativeDates';
import { formatTime, getTimeDisplay, timeToUtcDate } from './timeOfDay';
import {
  endOfDayUtc,
  getInvertedZonedDate,
  getIsOverdue,
  localToServerDate,
  serverToLocalDate,
  startOfDayUtc,
  todayAtTimeZone,
  utcStringIntoZonedDate,
  zonedDateDataIntoUTC,
  zonedStringIntoUTCDate,
} from './timeZone';
import { UserTimezone } from './UserTimezone';

/**
 * Minutes as `getTimezoneOffset` gives them in May: positive west of UTC, negative east of it.
 */
const deviceZones = { UTC: 0, 'America/New_York': 240, 'Asia/Tokyo': -540, 'Pacific/Auckland': -720 };
const ownZone = process.env.TZ;

const useZone = (zone: string) => UserTimezone.default().setUseTimezone(zone);
const useNow = (now: string) => vi.setSystemTime(new Date(now));
const iso = (date: Date) => date.toISOString();

beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterAll(() => {
  vi.useRealTimers();
  // Assigning undefined to an environment variable would store the text "undefined", so it is
  // deleted instead.
  if (ownZone === undefined) delete process.env.TZ;
  else process.env.TZ = ownZone;
});

// On a machine set to UTC most time zone bugs stay hidden, so every case runs in several time zones.
describe.each(Object.entries(deviceZones))('on a device in %s', (deviceZone, offset) => {
  // Set in a hook, because the bodies of all groups run before the first test, and the last zone
  // would then apply to all of them.
  beforeAll(() => void (process.env.TZ = deviceZone));
  beforeEach(() => {
    useZone('Europe/Berlin');
    useNow('2024-05-15T10:00:00Z'); // a Wednesday, noon in Berlin
  });

  test('the device is in the zone', () => {
    // If the change of `TZ` had no effect, the other tests would still pass but prove nothing
    // about devices.
    expect(new Date('2024-05-15T10:00:00Z').getTimezoneOffset()).toBe(offset);
  });

  // The two New York rows lie on either side of the change to daylight saving time: one minute
  // after 01:59 the clock shows 03:00. Kathmandu, at 5:45 ahead of UTC, covers offsets that are
  // not whole hours, and an unknown zone counts as UTC.
  test.each([
    ['Europe/Berlin', '2024-05-01T08:30:00Z', '2024-05-01T10:30:00.000Z'],
    ['America/New_York', '2024-03-10T06:59:00Z', '2024-03-10T01:59:00.000Z'],
    ['America/New_York', '2024-03-10T07:00:00Z', '2024-03-10T03:00:00.000Z'],
    ['Asia/Kathmandu', '2024-05-01T20:00:00Z', '2024-05-02T01:45:00.000Z'],
    ['Nowhere/Unknown', '2024-05-01T08:30:00Z', '2024-05-01T08:30:00.000Z'],
  ])('in %s a clock at %s shows %s, and leads back', (zone, moment, reading) => {
    useZone(zone);
    // A reading carries the clock's digits in its UTC fields, so the "Z" in this text does not
    // mark a moment in UTC.
    expect(iso(utcStringIntoZonedDate(moment))).toBe(reading);
    expect(iso(zonedStringIntoUTCDate(reading))).toBe(iso(new Date(moment)));
    expect(iso(localToServerDate(serverToLocalDate(moment, true), true))).toBe(iso(new Date(moment)));
  });

  test('at a change of daylight saving time a skipped hour moves forward, a repeated one is the first', () => {
    useZone('America/New_York');
    // 02:30 does not exist on this day and becomes 03:30 summer time. In November, 01:30 occurs at
    // 05:30 and again at 06:30 UTC; the earlier one counts.
    expect(iso(zonedStringIntoUTCDate('2024-03-10T02:30:00'))).toBe('2024-03-10T07:30:00.000Z');
    expect(iso(zonedStringIntoUTCDate('2024-11-03T01:30:00'))).toBe('2024-11-03T05:30:00.000Z');
  });

  test('a day without a time is the same everywhere', () => {
    const stored = '2024-05-20T00:00:00Z';
    // One zone behind UTC and one far ahead of it. Converted to Los Angeles, midnight UTC would
    // fall on 19 May.
    for (const zone of ['America/Los_Angeles', 'Pacific/Kiritimati']) {
      useZone(zone);
      expect(getDateFormat(stored, 'standard', undefined, false, true)).toBe('May 20, 2024');
      expect(iso(serverToLocalDate(stored, false))).toBe('2024-05-20T00:00:00.000Z');
    }
    expect(iso(getUserData('2024-05-20'))).toBe('2024-05-20T00:00:00.000Z');
  });

  test('day bounds and shifts', () => {
    // The bounds are those of the UTC day: in Berlin this moment is already 01:30 on 11 May.
    expect(startOfDayUtc('2024-05-10T23:30:00Z')).toBe(Date.UTC(2024, 4, 10));
    expect(endOfDayUtc('2024-05-10T23:30:00Z')).toBe(Date.UTC(2024, 4, 11) - 1);
    const may = new Date('2024-05-01T00:00:00Z');
    // Berlin is two hours ahead in May: by default the offset is subtracted, with false it is
    // added.
    expect(iso(getInvertedZonedDate(may))).toBe('2024-04-30T22:00:00.000Z');
    expect(iso(getInvertedZonedDate(may, false))).toBe('2024-05-01T02:00:00.000Z');
    const firstOfMay = zonedDateDataIntoUTC({ dateData: { year: 2024, month: 5, day: 9 }, customDay: 1 });
    // On a device in New York a plain `Date` at midnight UTC on 1 May would give 30 from
    // `getDate`, so both getters are compared.
    expect([firstOfMay.getDate(), firstOfMay.getUTCDate()]).toEqual([1, 1]);
  });

  test.each([
    ['2024-05-15T09:59:00Z', true, true],
    ['2024-05-15T10:01:00Z', true, false],
    ['2024-05-15T00:00:00Z', false, false], // not overdue until the end of today
    ['2024-05-14T00:00:00Z', false, true],
    [null, false, false],
  ])('due %s, with a time %s, is overdue: %s', (dueDate, includeTime, isOverdue) => {
    expect(getIsOverdue(false, dueDate, includeTime)).toBe(isOverdue);
    const value = { to_date: { date: dueDate, include_time: includeTime } };
    const group = dueDate ? (isOverdue ? 'Overdue' : 'In progress') : '(Empty)';
    // The group of a due date field must agree with `getIsOverdue`, except that a missing date has
    // a group of its own.
    expect(DueDateFieldConfig.groupValue(value, {} as FieldModel)).toBe(group);
  });

  test('a completed due date counts from its completion', () => {
    // Now is two weeks after the due date, so only the completion one minute before it can make
    // this false.
    expect(getIsOverdue(true, '2024-05-01T12:00:00Z', true, '2024-05-01T11:59:00Z')).toBe(false);
    expect(getIsOverdue(true, '2024-05-01T12:00:00Z', true, '2024-05-01T12:01:00Z')).toBe(true);
    const [event] = getEvents([
      {
        ...({ fieldType: 'duedatefield', slug: 'due', recordId: '1' } as CalendarItem),
        to_date: { date: '2024-05-02T00:00:00Z', include_time: false },
        // On the 4th in Berlin.
        dueDateStatus: { isComplete: true, statusResult: { updated_on: '2024-05-03T22:30:00Z' } },
      },
    ]);
    // Negative means late: due on the 2nd, completed on the 4th. Counted to the current day, it
    // would be -13.
    expect(event && getOverdueDays(event)).toBe(-2);
  });

  test('today is the day of the member', () => {
    // In Berlin it is now 00:30 on 16 May, while the UTC date is still the 15th.
    useNow('2024-05-15T22:30:00Z');
    expect(formatInProfileTimeZone(new Date(), 'yyyy-MM-dd')).toBe('2024-05-16');
    expect(iso(todayAtTimeZone())).toBe('2024-05-16T00:30:00.000Z');
    expect(String(CalendarDate.nowTimeZone('Europe/Berlin').addDays(7))).toBe('2024-05-23T00:00:00.000Z');
    // Default days are stored as midnight UTC, but the day itself is counted from the member's
    // today.
    expect([getDefaultDay('now'), getDefaultDay('now+2')]).toEqual([
      '2024-05-16T00:00:00.000Z',
      '2024-05-18T00:00:00.000Z',
    ]);
    expect(isToday('2024-05-16T05:00:00Z')).toBe(true);
    expect(isToday('2024-05-15T20:00:00Z')).toBe(false);
  });

  test('the text of a date with a time shows the clock of the member', () => {
    const date = '2024-05-15T22:30:00Z';
    // Without a locale the default preferences apply, here with a 12-hour clock. The last pattern
    // has no time, so the value is read as a UTC day and stays on the 15th.
    expect(getDateFormat(date, 'compact', undefined, true)).toBe('May 16, 12:30 AM');
    expect(getDateFormat(date, 'PPp', undefined)).toBe('May 16, 2024, 12:30 AM');
    expect(getDateFormat(date, 'MM/DD/YYYY', undefined)).toBe('05/15/2024');
  });

  test('in Japanese, the half of the day stands before the time', async () => {
    await i18n.changeLanguage('ja');
    expect(getDateFormat('2024-05-15T22:30:00Z', 'compact', undefined, true)).toBe('5月16日 午前12:30');
    await i18n.changeLanguage('en');
  });

  test('a time of day is shown as stored, and moved only where a zone is asked for', () => {
    expect(formatTime('14:05:09', true)).toBe('2:05 PM');
    expect(formatTime('0001-01-01T14:05:00Z', false)).toBe('14:05');
    expect(getTimeDisplay('14:05:09', false)).toBe('16:05');
    // A bare time gets today's date and keeps its digits. An empty or unreadable value falls back
    // to the member's current time, noon in Berlin.
    expect(timeToUtcDate('14:05')).toBe('2024-05-15T14:05:00.000Z');
    expect(timeToUtcDate('')).toBe('2024-05-15T12:00:00.000Z');
    expect(timeToUtcDate('now')).toBe('2024-05-15T12:00:00.000Z');
  });

  // Times compare by the minute: 14:05:59 equals 14:05 and is not greater. A condition without a
  // value lets the record pass.
  test.each([
    ['is_equal_to', '14:05', true],
    ['is_equal_to', '2024-05-01T14:05:00.000Z', true],
    ['is_equal_to', '14:06', false],
    ['is_greater_than', '14:05', false],
    ['is_equal_or_greater_than', '14:05', true],
    ['is_less_than', '15:00', true],
    ['is_less_than', '', true],
  ] as const)('the time 14:05:59 %s "%s": %s', (comparison, value, matches) => {
    const condition = { field: 'time', comparison, value };
    expect(TimeFieldConfig.filterPredicate(condition, {} as FieldModel, '14:05:59')).toBe(matches);
  });

  test('periods of the past', () => {
    const names = { isToday, isThisWeek, isThisMonth, isLastMonth, isLastYear };
    // Joins the names of all predicates that hold, so a day that matched two periods would show
    // both.
    const nameOf = (day: string) =>
      Object.entries(names)
        .filter(([, holds]) => holds(`${day}T10:00:00Z`))
        .map(([name]) => name)
        .join();
    // Weeks start on Monday here, so Sunday 12 May belongs only to the month. "Last year" is not
    // the calendar year: it includes 31 March 2024 and reaches back to 1 May 2023.
    const days = [
      '2024-05-15',
      '2024-05-13',
      '2024-05-12',
      '2024-05-01',
      '2024-04-30',
      '2024-03-31',
      '2023-05-01',
    ];
    expect(days.map(nameOf)).toEqual([
      'isToday',
      'isThisWeek',
      'isThisMonth',
      'isThisMonth',
      'isLastMonth',
      'isLastYear',
      'isLastYear',
    ]);
    expect(nameOf('2023-04-30')).toBe('');
    useNow('2024-05-02T10:00:00Z');
    // Tuesday 30 April lies in the same week as 2 May, but the month takes precedence.
    expect(['2024-05-01', '2024-04-30'].map(nameOf)).toEqual(['isThisWeek', 'isLastMonth']);
  });

  test('the days of a calendar', () => {
    const days = (...rest: number[]) =>
      getDateRange(new Date('2024-05-17T10:00:00Z'), ...rest).map((day) => formatInProfileTimeZone(day, 'd'));
    // Without a count the whole month is returned, with one that many days from the given day. The
    // further 1 moves the start back to Monday 13 May.
    expect(days()).toEqual(Array.from({ length: 31 }, (_, index) => String(index + 1)));
    expect(days(3)).toEqual(['17', '18', '19']);
    expect(days(7, 1)).toEqual(['13', '14', '15', '16', '17', '18', '19']);
    // A percentage of the day's height: 06:00 in Berlin is 6 / 24 = 25, and 06:36 is 6.6 / 24 =
    // 27.5.
    expect(getRelativeTopInDay('2024-05-17T04:00:00Z')).toBe(25);
    expect(getRelativeTopInDay('2024-05-17T04:36:00Z')).toBe(27.5);
  });

  test('events are placed in the member’s time zone', () => {
    const item = { fieldType: 'duedatefield', slug: 'due', recordId: '1' } as CalendarItem;
    const [event] = getEvents([
      { ...item, to_date: { date: '2024-05-16T22:30:00Z', include_time: true } },
      { ...item, to_date: { date: null, include_time: false } },
    ]);
    expect(event && iso(event.toDate.date)).toBe('2024-05-17T00:30:00.000Z');
    // Positive means days left: from the 15th to the 17th in Berlin, though the UTC date is the
    // 16th.
    expect(event && getOverdueDays(event)).toBe(2);
  });

  // Sixty minutes is the first age shown as a time of day. Sunday 12 May counts as this week,
  // because weeks start on Sunday here, unlike in `isThisWeek`.
  test.each([
    ['2024-05-15T09:01:00Z', '59 minutes ago'],
    ['2024-05-15T09:00:00Z', 'Today, at 11:00 AM'],
    ['2024-05-14T21:30:00Z', 'Yesterday, at 11:30 PM'],
    ['2024-05-12T10:00:00Z', 'This week, on Sunday at 12:00 PM'],
    ['2024-05-01T10:00:00Z', 'Wednesday, 01 May at 12:00 PM'],
  ])('a notification of %s reads "%s"', (moment, text) => {
    expect(getNotificationTime(moment)).toBe(text);
  });

  test.each([
    ['1990-05-17', '1990-05-17'],
    ['May 17', '2023-05-17'],
    ['January 05', '2023-01-05'],
    ['February 29', '2024-02-29'],
  ])('the profile date "%s" is %s', (text, day) => {
    // The usual clock of these tests is in 2024, a leap year, in which 29 February would parse
    // without the fallback year.
    useNow('2023-06-01T10:00:00Z');
    expect(iso(getUserData(text, true)).slice(0, 10)).toBe(day);
  });

  test('dates with and without a time sort by what is shown', () => {
    const dates = [
      { date: '2024-05-10T22:30:00Z', include_time: true }, // 00:30 on the 11th
      { date: '2024-05-11T00:00:00Z', include_time: false },
      { date: '2024-05-10T00:00:00Z', include_time: false },
    ];
    const keys = dates.map((value) => Number(DateFieldConfig.sortValue({} as FieldModel, value)));
    // Turns each key into its rank. Sorted by the stored moments alone, the first two dates would
    // change places.
    expect(keys.map((key) => keys.toSorted().indexOf(key))).toEqual([2, 1, 0]);
  });
});

test('a phone that is older than the name of a time zone finds it by the former one', () => {
  // Kept from before the mock, which would otherwise call itself.
  const { DateTimeFormat } = Intl;
  // A regular function, because the code calls it with `new`, which an arrow function does not
  // allow.
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function (locale, options) {
    if (options?.timeZone === 'Europe/Kyiv') throw new RangeError('Invalid time zone specified');
    return new DateTimeFormat(locale, options);
  });
  // `getZoneOffset` keeps the format of each zone by name, so no earlier test in this file may use
  // "Europe/Kyiv", or the mock would not be reached.
  const reading = utcStringIntoZonedDate('2026-01-15T12:00:00Z', 'Europe/Kyiv');
  expect(reading.toISOString()).toBe('2026-01-15T14:00:00.000Z');
  vi.restoreAllMocks();
});
