import { expect, test } from 'vitest';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import type { MomentText } from '@/fields/dates/WallClock';
import { i18n } from '@/i18n/i18n';
import { getTimezoneDifferenceText, isDayTime, replaceBrokenTimezones } from './worldClock';

test.each([
  // Member, city, moment.
  ['Europe/Berlin', 'Europe/Rome', '2026-05-15T10:00:00Z', 'Your time zone'],
  ['Europe/Berlin', 'Europe/London', '2026-05-15T10:00:00Z', 'Today, 1 hour behind'],
  ['America/New_York', 'America/Los_Angeles', '2026-05-15T16:00:00Z', 'Today, 3 hours behind'],
  ['Europe/Berlin', 'Europe/Helsinki', '2026-05-15T21:30:00Z', 'Tomorrow, 1 hour ahead'],
  ['UTC', 'Asia/Kolkata', '2026-05-15T20:00:00Z', 'Tomorrow, 5:30 hours ahead'],
  ['UTC', 'America/Los_Angeles', '2026-05-15T02:00:00Z', 'Yesterday, 7 hours behind'],
  // A city half an hour away is within the same hour half of the time.
  ['Australia/Sydney', 'Australia/Adelaide', '2026-05-15T00:40:00Z', 'Your time zone'],
  ['Australia/Sydney', 'Australia/Adelaide', '2026-05-15T00:10:00Z', 'Today, 0:30 hours behind'],
  // Across the date line the same time of day is another day.
  ['Pacific/Honolulu', 'Pacific/Kiritimati', '2026-05-15T12:00:00Z', 'Tomorrow, 24 hours ahead'],
  // Between the changes of daylight saving time in America and Europe, and in the hour of the change.
  ['America/New_York', 'Europe/London', '2026-03-15T12:00:00Z', 'Today, 4 hours ahead'],
  ['America/New_York', 'UTC', '2026-03-08T06:59:00Z', 'Today, 5 hours ahead'],
  ['America/New_York', 'UTC', '2026-03-08T07:00:00Z', 'Today, 4 hours ahead'],
])('for a member in %s, %s at %s says %s', (member, city, moment, text) => {
  const at = (zone: string) => utcStringIntoZonedDate(moment as MomentText, zone);
  expect(getTimezoneDifferenceText(at(city), at(member), i18n.t)).toBe(text);
});

test.each([
  ['05:59', false],
  ['06:00', true],
  ['17:59', true],
  ['18:00', false],
])('at %s the sun shines: %s', (time, isDay) => {
  expect(isDayTime(utcStringIntoZonedDate(`2026-05-15T${time}:00Z` as MomentText, 'UTC'))).toBe(isDay);
});

test.each([
  ['America/Nuuk', 'Atlantic/Cape_Verde'],
  ['America/Scoresbysund', 'Atlantic/Cape_Verde'],
  ['America/New_York', 'America/New_York'],
])('%s uses the time of %s', (zone, shown) => {
  expect(replaceBrokenTimezones(zone)).toBe(shown);
});
