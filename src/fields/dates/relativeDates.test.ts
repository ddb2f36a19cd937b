/*
 * Checks the headings, sections and ages of past events against a fixed clock and a member in New
 * York. The clock stands at 22:00 there, when the UTC date is already the next day, so a
 * calculation on UTC days would give other results. The interface language is shared state: tests
 * that change it set it back to English at the end.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { isKnownTimeZone } from './getZoneOffset';
import {
  dateAgoTransformer,
  getDateLocaleDescription,
  getFirstSectionStart,
  getNotificationTime,
  hasSibling,
} from './relativeDates';
import { UserTimezone } from './UserTimezone';

// Only `Date` is replaced; real timers keep running for the awaited language changes.
beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterAll(() => void vi.useRealTimers());
beforeEach(() => {
  UserTimezone.default().setUseTimezone('America/New_York');
  vi.setSystemTime('2027-05-13T02:00:00Z'); // Wednesday 12 May, 22:00 in New York
});

// Headings count elapsed days, months and years, while sections follow the calendar. So 22 April
// is "20 days ago" but belongs to last month, and Saturday 8 May falls outside the week that began
// on Sunday 9 May.
test.each([
  { moment: '2027-05-13T01:00:00Z', ago: 'Today', section: 'notifications.today' },
  { moment: '2027-05-13T05:00:00Z', ago: 'Today', section: 'notifications.today' }, // in the future: the server's clock is ahead
  { moment: '2027-05-12T03:59:00Z', ago: 'Yesterday', section: 'notifications.yesterday' },
  { moment: '2027-05-09T12:00:00Z', ago: '3 days ago', section: 'notifications.this-week' }, // Sunday
  { moment: '2027-05-08T12:00:00Z', ago: '4 days ago', section: 'notifications.this-month' },
  { moment: '2027-04-22T12:00:00Z', ago: '20 days ago', section: 'notifications.last-month' },
  { moment: '2027-04-01T04:00:00Z', ago: '1 month ago', section: 'notifications.last-month' },
  { moment: '2027-04-01T03:59:00Z', ago: '1 month ago', section: undefined },
  { moment: '2026-12-01T12:00:00Z', ago: '5 months ago', section: undefined },
  { moment: '2026-04-01T12:00:00Z', ago: '1 year ago', section: undefined },
])('$moment is headed by "$ago"', ({ moment, ago, section }) => {
  expect(dateAgoTransformer(moment)).toBe(ago);
  expect(getDateLocaleDescription(moment)).toBe(section);
  // The section start must agree with the sections: 1 April begins in New York at 04:00 UTC, so
  // 03:59 has no section.
  expect(Date.parse(moment) >= getFirstSectionStart()).toBe(section !== undefined);
});

test('an event without a moment did not happen just now', () => {
  expect([dateAgoTransformer, getNotificationTime].map((format) => format(''))).toEqual(['', '']);
});

test.each([
  ['en', '3 days ago', '1 year ago'],
  ['de', 'Vor 3 Tagen', 'Vor 1 Jahr'],
  ['ru', '3 дня назад', '1 год назад'],
  ['zh-hans', '3 天前', '1 年前'],
  ['ko', '3 days ago', '1 year ago'], // no texts in this language
])('headings in "%s"', async (language, days, year) => {
  await i18n.changeLanguage(language);
  expect(['2027-05-09T12:00:00Z', '2026-04-01T12:00:00Z'].map(dateAgoTransformer)).toEqual([days, year]);
  await i18n.changeLanguage('en');
});

// Monday 10 May is two calendar days back, fewer than seven, so `formatRelative` writes the text.
test.each([
  ['ja', '月曜日の9:00'],
  ['hi', 'पिछले सोमवार 9:00 पूर्वाह्न'],
])('in "%s", a notification of this week has its weekday', async (language, text) => {
  await i18n.changeLanguage(language);
  expect(getNotificationTime('2027-05-10T13:00:00Z')).toBe(text);
  await i18n.changeLanguage('en');
});

// One moment for each branch outside English: under an hour, under seven calendar days, and older,
// which gets the full date.
test.each([
  ['de', 'Vor 5 Minuten', 'Gestern um 09:00', 'Donnerstag, 22. April 2027 um 08:00'],
  ['ja', '5分前', '昨日の9:00', '2027年4月22日木曜日 8:00'],
])('the age of notifications in "%s"', async (language, ...texts) => {
  await i18n.changeLanguage(language);
  const moments = ['2027-05-13T01:55:00Z', '2027-05-11T13:00:00Z', '2027-04-22T12:00:00Z'];
  expect(moments.map(getNotificationTime)).toEqual(texts);
  await i18n.changeLanguage('en');
});

test('moments of one day on the member’s calendar share a heading', () => {
  // In New York these are 23:00 and 01:00 on 11 May, although their UTC dates differ.
  expect(hasSibling('2027-05-12T03:00:00Z', '2027-05-11T05:00:00Z')).toBe(true);
  expect(hasSibling('2027-05-12T03:00:00Z', '2027-05-12T05:00:00Z')).toBe(false);
  // A month ago, before and after the current time.
  expect(hasSibling('2027-04-12T05:00:00Z', '2027-04-13T03:00:00Z')).toBe(true);
});

test('knows which time zones this device supports', () => {
  // `Intl.DateTimeFormat` throws for "Mars/Olympus", which leaves that zone without a format.
  expect(['Europe/Berlin', 'UTC', 'Mars/Olympus', '', null].map(isKnownTimeZone)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});
