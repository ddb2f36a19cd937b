/*
 * Checks the due date titles against a fixed clock, and the form in which due dates are saved. The
 * time zone is shared between tests, so it is set back after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { readChecklist, withItems } from './ChecklistValue';
import { getOverdueTitle } from './dueDates';

beforeEach(() => {
  vi.useFakeTimers();
  // Every open item below is compared with this day, so the expected titles hold only for it.
  vi.setSystemTime('2030-06-15T12:00:00Z');
});
afterEach(() => {
  vi.useRealTimers();
  UserTimezone.default().setUseTimezone('UTC');
});

// Years count only when full: 2029-07-01 is 349 days before 2030-06-15, less than a year, so the
// title stays in days. 2031-07-20 is past the first anniversary and gives 1 year.
test.each([
  { due: '2030-06-15', title: 'Due today' },
  ...['Jun 18, 2030', '12030-06-18'].map((due) => ({ due, title: '' })), // dates in some engines only
  { due: '2030-06-14', title: '1 day overdue' },
  { due: '2030-06-18', title: 'Due in 3 days' },
  { due: '2031-07-20', title: 'Due in 1 year' },
  { due: '2029-07-01', title: '349 days overdue' },
  { due: '2028-06-01', title: '2 years overdue' },
  // A completed item is compared by its completion date, however long ago that is.
  { due: '2030-05-10', completedAt: '2030-05-07T10:00:00Z', title: 'Completed 3 days before the Due Date' },
  { due: '2030-05-10', completedAt: '2030-05-10T20:00:00Z', title: 'Completed on Due Date' },
  { due: '2030-05-10', completedAt: '2030-05-11T01:00:00Z', title: 'Completed 1 day after the Due Date' },
])('$title', ({ due, completedAt, title }) => {
  expect(getOverdueTitle(due, completedAt !== undefined, completedAt)).toBe(title);
});

test('an item is completed on the day of the member', () => {
  // 20:00 UTC on 10 May is 05:00 on 11 May in Tokyo, one day after the due date.
  UserTimezone.default().setUseTimezone('Asia/Tokyo');
  expect(getOverdueTitle('2030-05-10', true, '2030-05-10T20:00:00Z')).toBe(
    'Completed 1 day after the Due Date',
  );
});

// A time is cut off, a text that is no date stays as it is, and a missing date becomes null.
test('saving a checklist writes days, and keeps what is no date', () => {
  const checklist = readChecklist({
    items: [{ due_date: '2030-06-15T00:00:00Z' }, { due_date: 'in June' }, {}],
  });
  const { items } = withItems(checklist, checklist.items);
  expect(items.map(({ due_date }) => due_date)).toEqual(['2030-06-15', 'in June', null]);
});
