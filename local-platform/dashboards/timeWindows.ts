import type { JsonObject } from '../data/types.ts';

const DAY = 86_400_000;

/** The length of each period in days and in months. */
const periods: { [period: string]: { days: number; months: number } } = {
  daily: { days: 1, months: 0 },
  weekly: { days: 7, months: 0 },
  monthly: { days: 30, months: 1 },
  quarterly: { days: 90, months: 3 },
  annually: { days: 365, months: 12 },
};

/** The first and the last day, as midnight UTC. */
type Days = [first: number, last: number];

interface TimeFrame {
  date_field?: string | null;
  period?: string;
  window?: string;
}

/** The days that a time frame covers, and those just before. */
function daysOf(
  { period = '', window }: TimeFrame,
  today: number,
): { current: Days; previous: Days } | undefined {
  const length = periods[period];
  const back = ([first, last]: Days): Days => [first - (last - first) - DAY, first - DAY];
  const withPrevious = (current: Days) => ({ current, previous: back(current) });
  if (window === 'rolling_window') {
    return length && withPrevious([today - length.days * DAY, today]);
  }
  if (window !== 'last_vs_one_before') return withPrevious([today, today]);
  if (!length) return undefined;
  if (length.months > 0) {
    const date = new Date(today);
    const month = date.getUTCMonth() - (date.getUTCMonth() % length.months);
    const start = (count: number) => Date.UTC(date.getUTCFullYear(), month - count * length.months, 1);
    return { current: [start(1), start(0) - DAY], previous: [start(2), start(1) - DAY] };
  }
  const last = period === 'weekly' ? today - new Date(today).getUTCDay() * DAY : today - DAY;
  return withPrevious([last - (length.days - 1) * DAY, last]);
}

/** The filters of a time frame and of the time just before; undefined for a widget that counts all records. */
export function timeFrameFilters(timeFrame: TimeFrame, today: number) {
  const { date_field: field } = timeFrame;
  const days = field ? daysOf(timeFrame, today) : undefined;
  const condition = (comparison: string, day: number) => ({
    field,
    comparison,
    value: { date_mode: 'exact_date', date_mode_value: new Date(day).toISOString().slice(0, 10) },
  });
  const filterOf = ([first, last]: Days): JsonObject => ({
    operator: 'and',
    fields: [condition('is_on_or_after', first), condition('is_on_or_before', last)],
  });
  return days && { current: filterOf(days.current), previous: filterOf(days.previous) };
}
