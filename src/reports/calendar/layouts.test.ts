import { expect, test } from 'vitest';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { asWallClock, startOfDayUtc } from '@/fields/dates/timeZone';
import { layOutLane } from './all-day/layOutLane';
import { getWeekRows } from './list/weekRows';
import { layOutDay } from './time-grid/layOutDay';

// 5 May 2024 is a Sunday.
const week = [5, 6, 7, 8, 9, 10, 11].map((day) => Date.UTC(2024, 4, day));

/** For example "9:30-11", or "6-8" for days. */
function toEvent(text: string, includeTime: boolean): CalendarEventModel {
  const [from, to] = text.split('-').map((end) => {
    const [first = 0, minutes = 0] = end.split(':').map(Number);
    const date = includeTime ? Date.UTC(2024, 4, 6, first, minutes) : Date.UTC(2024, 4, first);
    return { date: asWallClock(date), include_time: includeTime };
  });
  return {
    recordId: text,
    recordTitle: text,
    slug: 'stay',
    fieldLabel: 'Stay',
    fieldType: 'daterangefield',
    color: { background: '#3A86FF', font: '#ffffff' },
    fromDate: from!,
    toDate: to ?? from!,
  };
}

test.each([
  { events: ['6-8', '7', '9'], rows: { '6-8': 0, 7: 1, 9: 0 }, hidden: [0, 0, 0, 0, 0, 0, 0] },
  { events: ['1-6', '10-20'], rows: { '1-6': 0, '10-20': 0 }, hidden: [0, 0, 0, 0, 0, 0, 0] },
  // The long event has no bar, so each of its days counts it.
  {
    events: ['6-7', '6-8', '6-9', '7-11'],
    rows: { '6-9': 0, '6-8': 1, '6-7': 2 },
    hidden: [0, 0, 1, 1, 1, 1, 1],
  },
  { events: ['7', '7', '7', '7', '7', '20'], rows: { 7: 2 }, hidden: [0, 0, 2, 0, 0, 0, 0] },
])('all-day events $events', ({ events, rows, hidden }) => {
  const { bars, hiddenCounts } = layOutLane(
    events.map((text) => toEvent(text, false)),
    week,
  );
  expect(Object.fromEntries(bars.map(({ event, row }) => [event.recordId, row]))).toEqual(rows);
  expect(hiddenCounts).toEqual(hidden);
});

test('the event that the member has been led to has a bar', () => {
  const events = ['6-7', '6-8', '6-9', '7-11'].map((text) => toEvent(text, false));
  expect(layOutLane(events, week, events[3]).bars[0]).toMatchObject({ event: events[3], row: 0 });
});

test.each([
  { events: ['9-10', '9:30-11'], orders: { '9-10': 0, '9:30-11': 1 } },
  { events: ['9-10', '9-11'], orders: { '9-11': 0, '9-10': 1 } },
  { events: ['9-10', '10-11', '12-13'], orders: { '9-10': 0, '10-11': 1, '12-13': 0 } },
  { events: ['9-12', '9:30-10', '11-13'], orders: { '9-12': 0, '9:30-10': 1, '11-13': 1 } },
  // Events without a length cover each other too.
  { events: ['9', '9:30', '10:30'], orders: { 9: 0, '9:30': 1, '10:30': 0 } },
])('timed events $events', ({ events, orders }) => {
  const { boxes } = layOutDay(events.map((text) => toEvent(text, true)));
  expect(Object.fromEntries(boxes.map(({ event, order }) => [event.recordId, order]))).toEqual(orders);
});

test('a box has the height of its time, and stays within the day', () => {
  const { boxes } = layOutDay(['6-12', '23:50'].map((text) => toEvent(text, true)));
  expect(boxes).toMatchObject([
    { top: 25, height: 25 },
    { top: 96, height: 4 },
  ]);
});

test('of hundreds of events at one time, some are only counted', () => {
  const { boxes, hiddenCount } = layOutDay(Array.from({ length: 500 }, () => toEvent('9-10', true)));
  expect([boxes.length, hiddenCount]).toEqual([20, 480]);
});

test('a week lists an event on the day on which it ends', () => {
  const events = ['10-13', '8', '1-7', '7'].map((text) => toEvent(text, false));
  const rows = getWeekRows(week, events).map((row) =>
    typeof row === 'number' ? new Date(startOfDayUtc(row)).getUTCDate() : row.recordId,
  );
  expect(rows).toEqual([7, '1-7', '7', 8, '8']);
});
