import { afterAll, expect, test } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { WallClockText } from '@/fields/dates/WallClock';
import type { FieldType } from '@/model/fields/FieldType';
import { getNewEventValue } from './getNewEventValue';

afterAll(() => UserTimezone.default().setUseTimezone('UTC'));

const none = { date: null, include_time: false };
const at = (date: string) => ({ date: `${date}:00.000Z`, include_time: true });
const on = (day: string) => ({ date: `${day}T00:00:00.000Z`, include_time: false });

test.each([
  { zone: 'Asia/Tokyo', type: 'datefield', hour: '2024-05-14T09', value: at('2024-05-14T00:00') },
  {
    zone: 'Asia/Tokyo',
    type: 'daterangefield',
    hour: '2024-05-14T08',
    value: { from_date: at('2024-05-13T23:00'), to_date: at('2024-05-14T00:00') },
  },
  {
    zone: 'Europe/Berlin',
    type: 'duedatefield',
    hour: '2024-05-14T23',
    value: { from_date: at('2024-05-14T21:00'), to_date: at('2024-05-14T22:00') },
  },
  // This hour does not exist: clocks are set forward from 2 to 3.
  {
    zone: 'Europe/Berlin',
    type: 'daterangefield',
    hour: '2024-03-31T02',
    value: { from_date: at('2024-03-31T01:00'), to_date: at('2024-03-31T02:00') },
  },
  // This hour occurs twice: the record lasts until the clock shows 3.
  {
    zone: 'Europe/Berlin',
    type: 'daterangefield',
    hour: '2024-10-27T02',
    value: { from_date: at('2024-10-27T00:00'), to_date: at('2024-10-27T02:00') },
  },
  { zone: 'Asia/Tokyo', type: 'datefield', day: '2024-05-14', value: on('2024-05-14') },
  {
    zone: 'America/Los_Angeles',
    type: 'daterangefield',
    day: '2024-05-14',
    value: { from_date: on('2024-05-14'), to_date: on('2024-05-14') },
  },
  {
    zone: 'Asia/Tokyo',
    type: 'duedatefield',
    day: '2024-05-14',
    value: { from_date: none, to_date: on('2024-05-14') },
  },
])('$type in $zone at $hour$day', ({ zone, type, hour, day, value }) => {
  UserTimezone.default().setUseTimezone(zone);
  const start = (hour ? `${hour}:00:00.000Z` : `${day}T00:00:00.000Z`) as WallClockText;
  expect(getNewEventValue(type as FieldType, { start, includeTime: Boolean(hour) })).toEqual(value);
});
