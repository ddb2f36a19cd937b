/*
 * Checks which end follows from a choice, a time zone and a moment, and how that end is counted
 * again on saving. The current time is passed in, so the results do not depend on when the tests
 * run.
 */
import { expect, test } from 'vitest';
import type { ClearAfterInterval } from '@/model/people/UserStatus';
import { countFromNow, onSelectTime } from './onSelectTime';

// Ends with a "Z" are moments, the others are wall-clock times of the owner. In Kathmandu, 14:10Z
// reads 19:55, so the next half hour is 20:00, which is 14:15Z.
test.each<[ClearAfterInterval, string, string, string]>([
  ['30', 'Pacific/Auckland', '2026-03-10T12:50:00Z', '2026-03-10T13:20:00.000Z'],
  // It is already Wednesday the 11th in Auckland.
  ['today', 'Pacific/Auckland', '2026-03-10T12:50:00Z', '2026-03-11T23:59:59.999'],
  ['tomorrow', 'America/New_York', '2026-03-11T02:00:00Z', '2026-03-11T23:59:59.999'],
  ['week', 'UTC', '2026-03-10T12:50:00Z', '2026-03-14T23:59:59.999'],
  ['month', 'UTC', '2026-02-10T12:50:00Z', '2026-02-28T23:59:59.999'],
  ['custom', 'UTC', '2026-03-10T14:10:00Z', '2026-03-10T14:30:00.000Z'],
  ['custom', 'UTC', '2026-03-10T14:30:00Z', '2026-03-10T15:00:00.000Z'],
  ['dont_clear', 'Asia/Kathmandu', '2026-03-10T14:10:00Z', '2026-03-10T14:15:00.000Z'],
])('"%s" in %s at %s ends at %s', (interval, timeZone, now, end) => {
  expect(onSelectTime(interval, timeZone, Date.parse(now))).toBe(end);
});

// Periods are counted from noon again, whereas "custom" and "dont_clear" keep their stored date.
test.each<[ClearAfterInterval, string, string]>([
  ['30', '2026-03-10T12:00:10Z', '2026-03-10T12:30:00.000Z'],
  ['tomorrow', '2026-03-10T23:59:59.999', '2026-03-11T23:59:59.999'],
  ['custom', '2026-03-10T12:00:10Z', '2026-03-10T12:00:10Z'],
  ['dont_clear', '', ''],
])('a status for "%s" until %s, saved at noon, ends at %s', (selected_interval, date, end) => {
  const status = {
    status: 'Busy',
    emoji: '🍔',
    selected_interval,
    clear_after: { date, include_time: true },
  };
  expect(countFromNow(status, 'UTC', Date.parse('2026-03-10T12:00:00Z')).clear_after.date).toBe(end);
});
