import { beforeEach, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useDueDate } from './useDueDate';

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-03-10T12:00:00Z') });
  return () => {
    vi.useRealTimers();
    UserTimezone.default().setUseTimezone('UTC');
  };
});

const day = (date: string) => ({ date, include_time: false });
/** The platform's value for "not set". */
const none = day('-0001-11-30');

test.each([
  { what: 'a day to come', value: { to_date: day('2026-03-12') }, days: 2, text: 'in 2 days' },
  { what: 'a day gone by', value: { to_date: day('2026-03-09') }, days: -1, text: 'overdue' },
  {
    what: 'a range counts to its end',
    value: { from_date: day('2026-03-01'), to_date: day('2026-03-13') },
    days: 3,
    text: 'in 3 days',
  },
  {
    what: 'without an end it counts to its start',
    value: { from_date: day('2026-03-11'), to_date: none },
    days: 1,
  },
  {
    what: 'a completed one counts to the day of its completion',
    value: {
      to_date: day('2026-03-05'),
      status_is_completed: true,
      status_updated_on: '2026-03-07T12:00:00Z',
    },
    days: -2,
    text: '2 days',
  },
  {
    what: 'without a time of its completion it counts to today',
    value: { to_date: day('2026-03-09'), status_is_completed: true, status_updated_on: none.date },
    days: -1,
  },
  {
    what: 'the day of completion is that of the member',
    value: {
      to_date: day('2026-03-07'),
      status_is_completed: true,
      status_updated_on: '2026-03-07T20:00:00Z',
    },
    zone: 'Asia/Tokyo',
    days: -1,
  },
])('$what', ({ value, days, text = '', zone = 'UTC' }) => {
  UserTimezone.default().setUseTimezone(zone);
  const { getDueText, getOverdueDays, hasDueDate } = runHook(() => useDueDate(value));
  expect([hasDueDate(value), getOverdueDays(value, false)]).toEqual([true, days]);
  expect(getDueText(value).toLowerCase()).toContain(text);
});

test.each([{ value: { from_date: none, to_date: none } }, { value: {} }, { value: null }])(
  '$value is no due date',
  ({ value }) => {
    const dueDate = runHook(() => useDueDate(value, '', '', { display_format: 'numeric' }));
    expect(dueDate.hasDueDate(value)).toBe(false);
    expect(dueDate.getOverdueDays(value, true)).toBe(0);
    expect(dueDate.getFormattedDate(value)).toBe('');
  },
);

test('a completed date of a lookup counts to the day of its own status, not to that of the record with the lookup', () => {
  const status = { slug: 'status', field_type: 'statusfield', params: {} };
  const application = { id: '', structure: [status] } as unknown as ApplicationModel;
  const record = { id: 'r1', status: { value: 'done', updated_on: '2026-03-09T12:00:00Z' } };
  stores.solutionRecordsStore.setRecords('', [record as unknown as RecordModel]);
  const value = {
    to_date: day('2026-03-05'),
    status_is_completed: true,
    status_updated_on: '2026-03-06T12:00:00Z',
  };
  const dueDate = runHook(() => useDueDate(value, 'due', 'r1', { linked_field: 'status' }, application));
  expect(dueDate.getOverdueDays(value, false)).toBe(-1);
});
