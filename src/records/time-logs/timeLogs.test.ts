import { expect, test, vi } from 'vitest';
import { Range } from '@/fields/dates/dateRangeEditing';
import { getUserDuration } from '@/fields/timeLogTotals';
import { defaultTimeLog, type TimeLogModel } from '@/model/fields/TimeLogModel';
import {
  completeTimeLog,
  getFormatTime,
  getShownEnd,
  getTimeLogs,
  isTimeLogValid,
  replaceTimeLog,
} from './timeLogs';

const log = (changes: Partial<TimeLogModel>): TimeLogModel => ({ ...defaultTimeLog, ...changes });
const range = (from: string, to: string) => ({
  from_date: { date: from && `2030-05-01T${from}Z`, include_time: true },
  to_date: { date: to && `2030-05-01T${to}Z`, include_time: true },
});

test.each([
  { logs: [], total: 0 },
  { logs: [log({ duration: 60 }), log({ duration: 30 })], total: 90 },
  // Added up first, then rounded up once.
  {
    logs: [
      log({ time_range: range('08:00:00.000', '08:00:00.400') }),
      log({ time_range: range('08:00:00.400', '08:00:00.000') }),
    ],
    total: 1,
  },
  { logs: [log({ duration: 5, time_range: range('08:00:00', '09:30:00') })], total: 5400 },
  { logs: [log({ duration: 5, time_range: range('08:00:00', '') })], total: 5 },
  { logs: [log({ duration: 5, time_range: range('8 am', '9 am') })], total: 5 },
])('$total seconds in all', ({ logs, total }) => {
  expect(getUserDuration(logs)).toBe(total);
});

test.each([
  { entry: log({}), isValid: false, text: '' },
  { entry: log({ duration: 5400 }), isValid: true, text: '1h 30m' },
  { entry: log({ time_range: range('08:00:00', '08:20:00') }), isValid: true, text: '20m' },
  { entry: log({ time_range: range('', '08:20:00') }), isValid: false, text: '' },
])('a log of "$text"', ({ entry, isValid, text }) => {
  expect(isTimeLogValid(entry)).toBe(isValid);
  expect(getFormatTime(entry)).toBe(text);
});

test.each([
  {
    what: 'an empty end is on the day of the other one, at the current time',
    to: '',
    shown: '2030-05-01T16:30',
  },
  { what: 'the other end keeps its own', to: '08:20:00', shown: '2030-05-01T08:20' },
  { what: 'without both, it is now', from: '', to: '', shown: '2030-05-06T16:30' },
])('of a range, $what', ({ from = '08:00:00', to, shown }) => {
  vi.useFakeTimers({ now: new Date('2030-05-06T16:30:20Z') });
  expect(getShownEnd(range(from, to), Range.end).slice(0, 16)).toBe(shown);
  vi.useRealTimers();
});

test('a date that cannot be read is edited as a missing one', () => {
  vi.useFakeTimers({ now: new Date('2030-05-06T16:30:20Z') });
  expect(
    completeTimeLog(log({ date_time: '2030-05-01 08:00', time_range: range('8 am', '08:20:00') })),
  ).toMatchObject({
    date_time: '2030-05-06T16:30:20.000Z',
    time_range: { from_date: { date: '' }, to_date: { date: '2030-05-01T08:20:00Z' } },
  });
  vi.useRealTimers();
});

test.each([
  ['60', 60],
  [60, 60],
  ['soon', 0],
  [null, null],
])('a stored duration of %j is %j', (duration, read) => {
  expect(getTimeLogs({ time_track_logs: [{ duration }] })).toMatchObject([{ duration: read }]);
});

test('changing a log keeps the logs of others, and sorts those of its member by day', () => {
  const [a2, b1, a1, b2] = [
    log({ user_id: 'a', date_time: '2030-05-02' }),
    log({ user_id: 'b', date_time: '2030-05-09' }),
    log({ user_id: 'a', date_time: '2030-05-01' }),
    log({ user_id: 'b', date_time: '2030-05-03' }),
  ] as const;
  const changed = { ...a1, user_id: 'b' };
  expect(replaceTimeLog([a2, b1, a1, b2], a1, changed)).toEqual([changed, a2, b1, b2]);
  expect(replaceTimeLog([a2, b1, a1, b2], b1)).toEqual([a2, a1, b2]);
});
