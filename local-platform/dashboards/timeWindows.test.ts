/*
 * Checks the first and last days of the filters that `timeFrameFilters` builds, with a fixed day
 * as today.
 */
import { expect, test } from 'vitest';
import { timeFrameFilters } from './timeWindows.ts';

/** A Wednesday. */
const today = Date.UTC(2027, 2, 10);

// Both ends count. The rolling week goes from 10 March back 7 days to 3 March, which makes eight
// days, so the previous one is the eight days up to 2 March.
test.each([
  { window: 'rolling_window', period: 'weekly', current: '03-03 to 03-10', previous: '02-23 to 03-02' },
  { window: 'last_vs_one_before', period: 'daily', current: '03-09 to 03-09', previous: '03-08 to 03-08' },
  { window: 'last_vs_one_before', period: 'weekly', current: '03-01 to 03-07', previous: '02-22 to 02-28' },
  { window: 'last_vs_one_before', period: 'monthly', current: '02-01 to 02-28', previous: '01-01 to 01-31' },
  {
    window: 'last_vs_one_before',
    period: 'quarterly',
    current: '10-01 to 12-31',
    previous: '07-01 to 09-30',
  },
])('$window, $period: no day is in both periods', ({ window, period, current, previous }) => {
  const filters = timeFrameFilters({ date_field: 'date', period, window }, today)!;
  // Cuts off the year: `2027-03-10` becomes `03-10`. The quarterly days are thus those of 2026.
  const daysOf = ({ fields }: { [name: string]: unknown }) =>
    (fields as { value: { date_mode_value: string } }[]).map(({ value }) => value.date_mode_value.slice(5));
  expect(daysOf(filters.current).join(' to ')).toBe(current);
  expect(daysOf(filters.previous).join(' to ')).toBe(previous);
});
