/*
 * Checks the page turning and the header text together, by walking through consecutive pages in
 * several time zones and comparing the texts. A second table checks the weeks around New Year,
 * where the text has to show years.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { type CalendarMode, getModeRange, turnPage } from './calendarModes';
import { getFormattedDateRange } from './getFormattedDateRange';

beforeEach(() => {
  // This moment is 12 June in each zone of the first table: 02:00 in Los Angeles, 18:00 in Tokyo
  // and 21:00 in Auckland. It also makes 2024 the year that the texts leave out.
  vi.useFakeTimers({ now: new Date('2024-06-12T09:00:00Z') });
});
afterEach(() => {
  vi.useRealTimers();
  UserTimezone.default().setUseTimezone('UTC');
});

test.each([
  { zone: 'America/Los_Angeles', mode: 'dayGridMonth', texts: ['April', 'May', 'June', 'July'] },
  { zone: 'Asia/Tokyo', mode: 'dayGridMonth', texts: ['April', 'May', 'June', 'July'] },
  {
    zone: 'Pacific/Auckland',
    mode: 'timeGrid',
    texts: ['Monday, Jun 10', 'Tuesday, Jun 11', 'Wednesday, Jun 12'],
  },
  {
    zone: 'Asia/Tokyo',
    mode: 'timeThreeDays',
    texts: ['Jun 9 - Jun 11', 'Jun 12 - Jun 14', 'Jun 15 - Jun 17'],
  },
  { zone: 'Asia/Tokyo', mode: 'timeGridWeek', texts: ['Jun 2 - Jun 8', 'Jun 9 - Jun 15', 'Jun 16 - Jun 22'] },
])('$mode in $zone turns to $texts', ({ zone, mode: name, texts }) => {
  UserTimezone.default().setUseTimezone(zone);
  const mode = name as CalendarMode;
  let target = new Date();
  const show = () => getFormattedDateRange(mode, getModeRange(mode, target));
  // The number of pages before the current one: June is at index 2, so the walk starts two months
  // earlier. A missing text gives -1, no step back, and a failing comparison.
  const back = texts.indexOf(show());
  for (let page = 0; page < back; page++) target = turnPage(mode, target, -1);
  const shown = texts.map(() => {
    const text = show();
    target = turnPage(mode, target, 1);
    return text;
  });
  expect(shown).toEqual(texts);
});

test.each([
  { day: '2024-12-31', text: 'Dec 29, 2024 - Jan 4, 2025' },
  { day: '2022-12-31', text: 'Dec 25, 2022 - Dec 31' },
  { day: '2023-01-01', text: 'Jan 1, 2023 - Jan 7' },
])('the week of $day is $text', ({ day, text }) => {
  UserTimezone.default().setUseTimezone('Asia/Tokyo');
  expect(getFormattedDateRange('listWeek', getModeRange('listWeek', new Date(`${day}T06:00:00Z`)))).toBe(
    text,
  );
});
