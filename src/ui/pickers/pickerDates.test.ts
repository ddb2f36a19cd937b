/*
 * Checks the date arithmetic behind the pickers with a fixed clock and the Berlin time zone, where
 * UTC and displayed days differ around midnight. Covered are display, changes of day and time, the
 * month grid and the calendar marks. The tests share one clock, so a test that moves it must set
 * it back.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { WallClockText } from '@/fields/dates/WallClock';
import { getDayMarks, getPeriodMarks } from './calendarMarks';
import { getMonthStart, getMonthWeeks } from './monthDays';
import { formatDateWithTime, getDateWithZonedTime, getDisplayDate, pickDay, toggleTime } from './pickerDates';

const shown = (text: string) => text as WallClockText;

beforeAll(() => {
  // Only Date is faked, so real timers keep running. 08:15 UTC is 10:15 in Berlin in May.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-05-15T08:15:00Z') });
  UserTimezone.default().setUseTimezone('Europe/Berlin');
});
afterAll(() => void vi.useRealTimers());

// Only values with a time are shifted to Berlin, two hours ahead in summer. The 1970 case has the
// timestamp 0, which must still count as a valid date, while '' and 'soon' fall back to now.
test.each([
  ['2024-05-31T22:30:00Z', true, '2024-06-01T00:30:00.000Z'],
  ['2024-05-31T00:00:00Z', false, '2024-05-31T00:00:00.000Z'],
  ['2024-05-31', false, '2024-05-31T00:00:00.000Z'],
  ['1970-01-01T00:00:00Z', false, '1970-01-01T00:00:00.000Z'],
  ['', true, '2024-05-15T10:15:00.000Z'],
  ['soon', false, '2024-05-15T10:15:00.000Z'],
])('"%s", with a time %s, is shown as %s', (date, include_time, text) => {
  expect(getDisplayDate({ date, include_time })).toBe(text);
});

test('an empty time starts at the full minute, so that durations match what is displayed', () => {
  vi.setSystemTime(new Date('2024-05-15T08:15:20.552Z'));
  expect(getDisplayDate(null)).toBe('2024-05-15T10:15:00.000Z');
  // Later tests expect a current time of exactly 08:15:00.
  vi.setSystemTime(new Date('2024-05-15T08:15:00Z'));
});

test('a selected day keeps the displayed time', () => {
  const value = { date: '2024-05-31T22:30:00Z', include_time: true };
  // The displayed time is 00:30. Berlin is one hour ahead in March, not two, so 00:30 on March 12
  // is 23:30 UTC on the day before.
  expect(pickDay(value, '2024-03-12')).toEqual({ date: '2024-03-11T23:30:00.000Z', include_time: true });
  const day = { date: '2024-05-31T00:00:00Z', include_time: false, kept: 1 };
  expect(pickDay(day, '2024-03-12')).toEqual({
    date: '2024-03-12T00:00:00.000Z',
    include_time: false,
    kept: 1,
  });
});

test('adds the current time, and removes it without changing the day', () => {
  expect(getDateWithZonedTime('2024-05-01')).toBe('2024-05-01T08:15:00.000Z');
  expect(toggleTime({ date: '2024-05-01T00:00:00Z', include_time: false })).toEqual({
    date: '2024-05-01T08:15:00.000Z',
    include_time: true,
  });
  // The member sees June 1, so that day remains, although the stored UTC date is in May.
  expect(toggleTime({ date: '2024-05-31T22:30:00Z', include_time: true })).toEqual({
    date: '2024-06-01T00:00:00.000Z',
    include_time: false,
  });
});

test('a selected time is converted from the local time zone, or written as is', () => {
  const date = shown('2024-05-01T10:30:12.345Z');
  // 570 minutes differ from the shown 630, so the time becomes 09:30 with zero seconds, then two
  // hours are subtracted.
  expect(formatDateWithTime(date, 9 * 60 + 30, true)).toBe('2024-05-01T07:30:00.000Z');
  expect(formatDateWithTime(date, 9 * 60 + 30, false)).toBe('2024-05-01T09:30:00.000Z');
  // 630 minutes equal the shown time, so the seconds survive.
  expect(formatDateWithTime(date, 10 * 60 + 30, true)).toBe('2024-05-01T08:30:12.345Z');
});

test('a month is shown as six full weeks', () => {
  const edges = (day: string, firstDay: number) => {
    const days = getMonthWeeks(getMonthStart(day).timestamp, firstDay).flat();
    return [days.length, days[0]?.dateString, days.at(-1)?.dateString];
  };
  expect(edges('2024-05-31T23:30:00Z', 1)).toEqual([42, '2024-04-29', '2024-06-09']);
  // February 2021 starts on a Monday, so no earlier days come first and the two spare weeks follow
  // it.
  expect(edges('2021-02-10', 1)).toEqual([42, '2021-02-01', '2021-03-14']);
  expect(edges('2024-09-01', 0)).toEqual([42, '2024-09-01', '2024-10-12']);
  expect(getMonthStart('2024-12-31', 1).dateString).toBe('2025-01-01');
});

test('the selected day is filled even when it is today, and a range is connected', () => {
  // Both marks have the same key, and the later one replaces today's.
  expect(getDayMarks('2024-05-15', '2024-05-15', 'red')['2024-05-15']?.selectedColor).toBe('red');
  // The ends are reversed on purpose: the smaller day must become the start.
  const period = {
    start: { date: shown('2024-05-16T01:00:00.000Z') },
    end: { date: shown('2024-05-14T23:00:00.000Z') },
  };
  const marks = getPeriodMarks(period, '2024-05-01', '#ff0000');
  expect(Object.keys(marks)).toEqual(['2024-05-01', '2024-05-14', '2024-05-15', '2024-05-16']);
  expect(marks['2024-05-15']).toMatchObject({ band: { isStart: false, isEnd: false } });
  // Without any end the loop runs from Infinity to -Infinity, so only today is marked.
  expect(Object.keys(getPeriodMarks({ start: null, end: { date: '' } }, '2024-05-01', 'red'))).toEqual([
    '2024-05-01',
  ]);
});
