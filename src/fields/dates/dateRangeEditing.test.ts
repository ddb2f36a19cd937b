import { expect, test } from 'vitest';
import {
  formatSubmitData,
  formatSubmitDate,
  initialDateRange,
  onDateRangeChange,
  Range,
} from './dateRangeEditing';
import { todayAtTimeZone } from './timeZone';

const at = (day: string) => ({ date: day && `${day}T00:00:00.000Z`, include_time: false });
const range = (start: string, end: string) => ({ from_date: at(start), to_date: at(end) });
const daysOf = ({ from_date: start, to_date: end }: ReturnType<typeof range>) =>
  [start, end].map(({ date }) => date.slice(0, 10));

const { start, end } = Range;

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

test.each([
  ['past start alone', range('2020-01-01', ''), ['2020-01-01', today]],
  ['future start alone', range('2999-01-01', ''), [today, '2999-01-01']],
  ['future end alone', range('', '2999-01-01'), [today, '2999-01-01']],
  ['past end alone', range('', '2020-01-01'), ['2020-01-01', today]],
  ['reversed ends', range('2024-02-02', '2024-01-01'), ['2024-01-01', '2024-02-02']],
  ['nothing', range('', ''), ['', '']],
])('a saved range: %s', (_name, value, days) => {
  expect(daysOf(formatSubmitData(value) as ReturnType<typeof range>)).toEqual(days);
});

test('a due date may keep a single end', () => {
  const dueDate = initialDateRange({ to_date: { date: '2024-01-01T00:00:00.000Z' } });
  expect(formatSubmitDate(dueDate)).toEqual(range('', '2024-01-01'));
});
