/*
 * Checks the calculations behind the login history: the bounds of a period, the shown address and
 * the wording of a duration.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { formatTimeHumanizer } from '@/fields/dates/durations';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { type DatePeriods, obtainStartEndISODate } from './DatePeriods';
import { readAddress } from './readAddress';

// Both the fake clock and the zone of the shared `UserTimezone` outlive a test, so they are reset
// here to keep later tests independent of the order.
afterEach(() => {
  vi.useRealTimers();
  UserTimezone.default().setUseTimezone('UTC');
});

// The fixed moment, 02:30 UTC on 1 April, is still 22:30 on 31 March in New York. Today therefore
// starts on 31 March at 04:00 UTC, four hours being the summer offset.
test.each<[DatePeriods, string, string]>([
  ['Today', '2026-03-31T04:00:00.000Z', '2026-04-01T02:30:00.000Z'],
  ['Yesterday', '2026-03-30T04:00:00.000Z', '2026-03-31T03:59:59.999Z'],
  ['Last Week', '2026-03-24T04:00:00.000Z', '2026-04-01T02:30:00.000Z'],
  // February has no 31st; and New York was on winter time.
  ['Last Month', '2026-02-28T05:00:00.000Z', '2026-04-01T02:30:00.000Z'],
  ['Last Year', '2025-03-31T04:00:00.000Z', '2026-04-01T02:30:00.000Z'],
])('"%s" begins with a day of the member', (period, startISODate, endISODate) => {
  vi.useFakeTimers({ now: Date.parse('2026-04-01T02:30:00Z') });
  UserTimezone.default().setUseTimezone('America/New_York');
  expect(obtainStartEndISODate(period)).toEqual({ startISODate, endISODate });
});

test.each([
  ['::ffff:198.51.100.7', '198.51.100.7'],
  ['2001:db8::8a2e:370:7334', '2001:db8::8a2e:370:7334'],
  ['10.0.0.1', '10.0.0.1'],
  [null, ''],
])('the address %s', (address, shown) => expect(readAddress(address)).toBe(shown));

// Eight days stay days and do not become a week.
test.each([
  [3725, 'en', 'standard', '1 hr 2 mins 5 secs'],
  [8 * 86_400, 'en', 'compact', '8 d'],
  [3600, 'zh-hans', 'standard', '1 小时'],
  [0, 'en', 'standard', ''],
])('%s seconds in %s, %s', (seconds, language, style, text) =>
  expect(formatTimeHumanizer(seconds, language, style)).toBe(text),
);
