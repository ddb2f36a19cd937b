/*
 * Checks how stored record values become calendar events: on which days they fall, whether they
 * stand above the hours, how a linked status completes a due date, and which events are kept when
 * records change. Each case passes records and a list of consecutive days to the function that
 * `createCalendarEvents` returns. The member's time zone is global state, so it is set before
 * events are made and put back to UTC at the end.
 */
import { afterAll, expect, test } from 'vitest';
import { isAllDayEvent } from '@/fields/dates/calendarEvents';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { createCalendarEvents } from './createCalendarEvents';
import { fileByDay } from './eventDays';

// The tests run on a device in New York.
const useZone = (zone: string) => UserTimezone.default().setUseTimezone(zone);
afterAll(() => useZone('UTC'));

/**
 * One field for each way of storing a date, and the status field to which `due` is linked. Two of
 * its choices count as complete, so that completion is not tied to a single value.
 */
const structure = [
  { slug: 'made', label: 'Created', field_type: 'firstcreatedfield', params: {} },
  { slug: 'day', label: 'Day', field_type: 'datefield', params: {} },
  { slug: 'stay', label: 'Stay', field_type: 'daterangefield', params: {} },
  { slug: 'due', label: 'Due', field_type: 'duedatefield', params: { linked_field: 'status' } },
  {
    slug: 'status',
    label: 'Status',
    field_type: 'statusfield',
    params: {
      choices: [
        { value: 'open' },
        { value: 'done', is_complete: true },
        { value: 'declined', is_complete: true },
      ],
    },
  },
] as unknown as FieldModel[];
const color = { background: '#3A86FF', font: '#ffffff' };
/**
 * `deleted` has no field in `structure`, as when a calendar setting outlives its field. Such an
 * entry must give no events, even for a record that still has a value under that slug.
 */
const entries = ['made', 'day', 'stay', 'due', 'deleted'].map((slug) => ({ slug, color }));

const record = (values: object) => ({ id: 'r1', title: 'Visit', ...values }) as unknown as RecordModel;
const timed = (date: string) => ({ date, include_time: true });
/**
 * A date without a time is stored as midnight UTC but means the same day in each zone, so it must
 * not be shifted: in Los Angeles that moment still belongs to the evening before.
 */
const plain = (date: string) => ({ date: `${date}T00:00:00Z`, include_time: false });
/**
 * All days of the leap year 2024. `Date.UTC` carries days beyond the month over, so day 31 gives 1
 * February.
 */
const year = Array.from({ length: 366 }, (_, day) => Date.UTC(2024, 0, 1 + day));
/**
 * A side of a range that is not set. The event then takes its day from the other side.
 */
const none = { date: null, include_time: false };

test.each([
  // 18:00 in Tokyo is the same day there, but still the early morning in New York.
  { zone: 'Asia/Tokyo', value: { day: timed('2024-05-14T09:00:00Z') }, days: ['05-14'], from: '05-14T18:00' },
  { zone: 'Asia/Tokyo', value: { day: timed('2024-05-14T15:00:00Z') }, days: ['05-15'], from: '05-15T00:00' },
  // A day is the same everywhere.
  { zone: 'Asia/Tokyo', value: { day: plain('2024-05-14') }, days: ['05-14'], from: '05-14T00:00' },
  { zone: 'America/Los_Angeles', value: { day: plain('2024-05-14') }, days: ['05-14'], from: '05-14T00:00' },
  // The night of 31 March has no hour from 2 to 3 in Berlin.
  {
    zone: 'Europe/Berlin',
    value: { day: timed('2024-03-31T01:00:00Z') },
    days: ['03-31'],
    from: '03-31T03:00',
  },
  {
    zone: 'Europe/Berlin',
    value: { day: timed('2024-03-30T23:30:00Z') },
    days: ['03-31'],
    from: '03-31T00:30',
  },
  {
    zone: 'Europe/Berlin',
    value: { stay: { from_date: timed('2024-10-26T22:00:00Z'), to_date: timed('2024-10-27T22:59:00Z') } },
    days: ['10-27'],
    from: '10-27T00:00',
  },
  {
    zone: 'Asia/Tokyo',
    value: { stay: { from_date: plain('2024-05-13'), to_date: plain('2024-05-15') } },
    days: ['05-13', '05-14', '05-15'],
    from: '05-13T00:00',
  },
  // An evening until midnight is not on the next day.
  {
    zone: 'Asia/Tokyo',
    value: { stay: { from_date: timed('2024-05-14T11:00:00Z'), to_date: timed('2024-05-14T15:00:00Z') } },
    days: ['05-14'],
  },
  { zone: 'Asia/Tokyo', value: { due: { from_date: none, to_date: plain('2024-05-14') } }, days: ['05-14'] },
  { zone: 'Asia/Tokyo', value: { stay: { from_date: plain('2024-05-14'), to_date: none } }, days: ['05-14'] },
  { zone: 'Asia/Tokyo', value: { made: { on: '2024-05-14T20:00:00.123000Z', by: 'm' } }, days: ['05-15'] },
  // The platform's way to say "not set".
  { zone: 'Asia/Tokyo', value: { due: { from_date: none, to_date: plain('-0001-11-30') } }, days: [] },
  { zone: 'Asia/Tokyo', value: { day: 'soon', stay: null, due: 5, deleted: plain('2024-05-14') }, days: [] },
])('$zone: $value covers $days', ({ zone, value, days, from }) => {
  useZone(zone);
  const events = createCalendarEvents(entries, structure)([record(value)], year);
  // The positions in the filed lists match those in `year`, so the index leads back to the day.
  // The slice keeps month and day, such as "05-14".
  const covered = fileByDay(events, year).flatMap((filed, index) =>
    filed.length > 0 ? new Date(year[index]!).toISOString().slice(5, 10) : [],
  );
  expect(covered).toEqual(days);
  // The ISO text shows the member's wall clock and not the stored moment: 09:00 UTC is expected as
  // 18:00 in Tokyo. Cases without `from` check just the days.
  if (from) expect(events[0]?.fromDate.date.toISOString().slice(5, 16)).toBe(from);
});

/**
 * Takes the end first, because a due date can have an end alone; without the second argument the
 * start is not set.
 */
const on = (date: string, from?: string) => ({
  from_date: from ? timed(from) : none,
  to_date: timed(date),
});

// These cases set no zone and run in Tokyo, which the last case of the table above has set. There
// 15:00 UTC is midnight, on which the cases about midnight depend.
test.each([
  { value: { day: timed('2024-05-14T09:00:00Z') }, isAllDay: false },
  { value: { day: plain('2024-05-14') }, isAllDay: true },
  { value: { due: on('2024-05-14T09:00:00Z') }, isAllDay: false },
  { value: { due: on('2024-05-14T09:00:00Z', '2024-05-13T09:00:00Z') }, isAllDay: true }, // over several days
  { value: { stay: on('2024-05-14T09:00:00Z', '2024-05-14T08:00:00Z') }, isAllDay: false },
  { value: { stay: on('2024-05-14T15:00:00Z', '2024-05-14T14:00:00Z') }, isAllDay: false }, // until midnight
  { value: { stay: on('2024-05-14T15:00:00Z', '2024-05-13T15:00:00Z') }, isAllDay: true }, // from midnight to midnight
  { value: { stay: on('2024-05-12T09:00:00Z', '2024-05-14T09:00:00Z') }, isAllDay: true }, // in the wrong order
  { value: { made: { on: '2024-05-14T09:00:00Z' } }, isAllDay: true },
])('$value stands above the hours: $isAllDay', ({ value, isAllDay }) => {
  const [event] = createCalendarEvents(entries, structure)([record(value)], year);
  // Without an event the left side is undefined, which equals neither true nor false, so a lost
  // event fails the case too.
  expect(event && isAllDayEvent(event.fieldType, event.fromDate, event.toDate)).toBe(isAllDay);
});

test('a due date is complete by its linked status', () => {
  const due = { from_date: none, to_date: plain('2024-05-14') };
  const create = createCalendarEvents([{ slug: 'due', color }], structure);
  const statuses = [
    { value: 'done', updated_on: '2024-05-16T08:00:00Z' },
    { value: 'declined', updated_on: '-0001-11-30T00:00:00Z' }, // not set
    { value: 'open' },
    undefined,
  ];
  // The records differ just in their status, and the events keep the order of the records, so each
  // expected result belongs to the status at the same position.
  const events = create(
    statuses.map((status, index) => record({ id: `r${index}`, due, status })),
    year,
  );
  // A status without a usable date still completes the due date and has null as its date, while a
  // record without any status has false as its whole result.
  expect(events.map(({ dueDateStatus }) => dueDateStatus)).toEqual([
    { statusResult: { updated_on: '2024-05-16T08:00:00Z' }, isComplete: true },
    { statusResult: { updated_on: null }, isComplete: true },
    { statusResult: { updated_on: null }, isComplete: false },
    { statusResult: false, isComplete: false },
  ]);
});

test('a changed record replaces only its own events', () => {
  // Both calls must go through the same function, because the known events are remembered inside
  // it, by record object.
  const create = createCalendarEvents(entries, structure);
  const records = [1, 2, 3].map((id) => record({ id: `r${id}`, day: plain(`2024-05-0${id}`) }));
  const before = create(records, year);
  // `with` copies the list but keeps the other record objects, so r1 and r3 are found again and r2
  // is read anew. Its new day is still within `year`, which keeps the lists equally long.
  const after = create(records.with(1, record({ id: 'r2', day: plain('2024-06-01') })), year);
  expect(after.map((event, index) => event === before[index])).toEqual([true, false, true]);
});

test.each([
  { stay: ['2024-05-01', '2024-05-03'], isVisible: false },
  { stay: ['2024-05-01', '2024-05-05'], isVisible: true },
  { stay: ['2024-05-11', '2024-06-01'], isVisible: true },
  { stay: ['1800-01-01', '2300-01-01'], isVisible: true },
  { stay: ['2024-06-01', '2024-05-01'], isVisible: true }, // in the wrong order
  { stay: ['2024-05-12', '2024-06-01'], isVisible: false },
])('in the week from 5 May, $stay is visible: $isVisible', ({ stay: [from, to], isVisible }) => {
  // From 5 to 11 May. Stays that end on 3 May or start on 12 May are within the two days of margin
  // and pass the first comparison of texts; the exact day span then drops them. For 12 May the
  // first position would be 7, after the last one, 6.
  const week = Array.from({ length: 7 }, (_, day) => Date.UTC(2024, 4, 5 + day));
  const stay = { from_date: plain(from!), to_date: plain(to!) };
  expect(createCalendarEvents(entries, structure)([record({ stay })], week)).toHaveLength(Number(isVisible));
});
