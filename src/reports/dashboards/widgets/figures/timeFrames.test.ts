import { expect, test } from 'vitest';
import { WallClock } from '@/fields/dates/WallClock';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { convertTimeFrameToFilter } from './timeFrames';

test.each([
  ['rolling_window', 'daily', '2026-02-15', '2026-02-14', '2026-02-15'],
  // Across the start of daylight saving time.
  ['rolling_window', 'weekly', '2026-03-12', '2026-03-05', '2026-03-12'],
  ['rolling_window', 'annually', '2026-01-01', '2025-01-01', '2026-01-01'],
  ['last_vs_one_before', 'daily', '2026-03-01', '2026-02-28', '2026-02-28'],
  ['last_vs_one_before', 'weekly', '2026-05-17', '2026-05-11', '2026-05-17'], // Sunday
  ['last_vs_one_before', 'weekly', '2026-05-18', '2026-05-11', '2026-05-17'], // Monday
  ['last_vs_one_before', 'monthly', '2026-02-15', '2026-01-01', '2026-01-31'],
  ['last_vs_one_before', 'monthly', '2026-01-31', '2025-12-01', '2025-12-31'],
  ['last_vs_one_before', 'quarterly', '2026-05-15', '2026-01-01', '2026-03-31'],
  ['last_vs_one_before', 'quarterly', '2026-03-31', '2025-10-01', '2025-12-31'],
  ['last_vs_one_before', 'annually', '2026-07-01', '2025-01-01', '2025-12-31'],
  ['today', 'weekly', '2026-05-17', '2026-05-17', '2026-05-17'],
])('%s, %s, on %s: from %s to %s', (window, period, today, first, last) => {
  for (const time of ['00:00', '23:59']) {
    const { operator, fields } = convertTimeFrameToFilter(
      { date_field: 'due', window, period },
      new WallClock(`${today}T${time}Z`),
    );
    const conditions = fields as FilterConditionModel[];
    expect(operator).toBe('and');
    expect(conditions.map(({ field, comparison }) => `${field} ${comparison}`)).toEqual([
      'due is_on_or_after',
      'due is_on_or_before',
    ]);
    expect(conditions.map(({ value }) => value)).toEqual(
      [first, last].map((day) => ({
        date_mode: 'exact_date',
        date_mode_value: day,
        label: 'Exact date',
      })),
    );
  }
});

test.each([
  { window: 'rolling_window', period: 'weekly' },
  { date_field: 'due', window: 'rolling_window', period: 'hourly' },
  { date_field: 'due', window: 'last_vs_one_before', period: 'hourly' },
])('%o has no conditions', (timeFrame) => {
  expect(convertTimeFrameToFilter(timeFrame)).toEqual({ operator: 'and', fields: [] });
});
