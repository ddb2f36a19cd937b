import { expect, test } from 'vitest';
import { hasDueTime } from './useDueTimes';

const at = (date: string | null, include_time = true) => ({ date, include_time });
const noon = at('2026-03-10T12:00:00Z');

test.each([
  ['a range that ends then', { from_date: at('2026-03-09T12:00:00Z'), to_date: noon }, true],
  ['a range that begins then', { from_date: noon, to_date: at('2026-03-11T12:00:00Z') }, false],
  ['a single date', { from_date: noon, to_date: at(null) }, true],
  ['a date without a time', { from_date: at('2026-03-10T12:00:00Z', false), to_date: at(null) }, false],
])('whether something becomes overdue in a minute: %s', (_, due, isDue) => {
  const from = Date.parse('2026-03-10T12:00:00Z');
  const record = { id: 'a', application_id: 'app', due };
  expect(hasDueTime([record], ['due'], from, from + 60_000)).toBe(isDue);
});
