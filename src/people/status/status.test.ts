/*
 * Checks whether a stored status is over and which words describe its end. The two go by different
 * clocks: an end without a zone expires by the owner's time zone, while a moment is worded in the
 * viewer's, which the tests set through UserTimezone.
 */
import { afterEach, expect, test } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import { getStatusEndText } from './getStatusEndText';
import { isStatusExpired, readStatus } from './readStatus';

// The viewer's zone is shared state and would otherwise carry over into the next test.
afterEach(() => UserTimezone.default().setUseTimezone('UTC'));

const now = Date.parse('2026-03-10T12:00:00Z');
const until = (date: string | null, selected_interval: '30' | 'today' | 'dont_clear' = '30') => ({
  status: 'Busy',
  selected_interval,
  clear_after: date === null ? null : { date, include_time: true },
});

// An end without a choice counts as "custom" in readStatus, so its date is still judged.
test.each([
  ['a moment that has passed', until('2026-03-10T11:59:00Z'), 'Pacific/Auckland', true],
  ['a moment to come', until('2026-03-10T12:01:00Z'), 'Pacific/Auckland', false],
  // In Lisbon it is noon, and the day lasts on; in Auckland it ended an hour ago.
  ['the end of the day in Lisbon', until('2026-03-10T23:59:59.999', 'today'), 'Europe/Lisbon', false],
  ['the end of the day in Auckland', until('2026-03-10T23:59:59.999', 'today'), 'Pacific/Auckland', true],
  ['a status that stays', until('2026-03-01T00:00:00Z', 'dont_clear'), 'UTC', false],
  [
    'an end without a choice',
    { ...until('2026-03-01T00:00:00Z'), selected_interval: undefined },
    'UTC',
    true,
  ],
  ['no end', until(null), 'UTC', false],
  ['no status', {}, undefined, false],
])('whether %s is over', (_, availabilityStatus, timezone, isExpired) => {
  // The viewer is put in Auckland, where the 10th is already over, to show that this does not end
  // the status of an owner in Lisbon.
  UserTimezone.default().setUseTimezone('Pacific/Auckland');
  expect(isStatusExpired({ availabilityStatus, timezone }, now)).toBe(isExpired);
});

// New York is four hours behind UTC on these days: 18:30Z reads 02:30 PM, and 01:05Z on the 11th
// falls on the evening of the 10th. The end for "tomorrow" has no zone and keeps its day.
test.each([
  ['30', '2026-03-10T18:30:00Z', ' - until 02:30 PM'],
  ['today', '2026-03-10T23:59:59.999', ' - End of Today'],
  ['custom', '2026-03-11T01:05:00Z', ' - until 03/10/2026 09:05 PM'],
  ['tomorrow', '2026-03-11T23:59:59.999', ' - until 03/11/2026'],
  ['dont_clear', '2026-03-11T01:05:00Z', ''],
] as const)('the end of a status for "%s"', (selected_interval, date, text) => {
  UserTimezone.default().setUseTimezone('America/New_York');
  const status = readStatus({ selected_interval, clear_after: { date, include_time: true } });
  expect(getStatusEndText(status, DEFAULT_LOCALE)).toBe(text);
});
