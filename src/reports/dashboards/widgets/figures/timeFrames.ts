import type { WidgetOf } from '@/api/widgetModels';
import { startOfDayUtc, todayAtTimeZone } from '@/fields/dates/timeZone';
import { Comparisons } from '@/model/reports/Comparisons';
import { Operator } from '@/model/reports/Operator';
import type { WidgetFilter } from '@/model/reports/widgetFilter';

export type TimeFrame = NonNullable<WidgetOf<'comparison-widget'>['params']['time_frame']>;

const DAY = 86_400_000;

export const ROLLING_WINDOW = 'rolling_window';
const LAST_PERIOD = 'last_vs_one_before';

/** The length of each period in days. */
export const ROLLING_WINDOW_PERIOD: { readonly [period: string]: number | undefined } = {
  daily: 1,
  weekly: 7,
  monthly: 30,
  quarterly: 90,
  annually: 365,
};

/** Calendar days, as midnight UTC, so that no day has 23 or 25 hours. */
type Days = [first: number, last: number];

/** From the first day of a month to the last day of the month before another. Months may be below 0. */
const months = (year: number, first: number, next: number): Days => [
  Date.UTC(year, first, 1),
  Date.UTC(year, next, 0),
];

/** The last complete period. */
const lastPeriods: { readonly [period: string]: ((today: Date) => Days) | undefined } = {
  daily: (today) => [today.getTime() - DAY, today.getTime() - DAY],
  weekly: (today) => {
    const sunday = today.getTime() - today.getUTCDay() * DAY;
    return [sunday - 6 * DAY, sunday];
  },
  monthly: (today) => months(today.getUTCFullYear(), today.getUTCMonth() - 1, today.getUTCMonth()),
  quarterly: (today) => {
    const quarter = today.getUTCMonth() - (today.getUTCMonth() % 3);
    return months(today.getUTCFullYear(), quarter - 3, quarter);
  },
  annually: (today) => months(today.getUTCFullYear() - 1, 0, 12),
};

function daysOf({ period, window }: TimeFrame, today: Date): Days | undefined {
  if (window === LAST_PERIOD) return lastPeriods[period]?.(today);
  const length = window === ROLLING_WINDOW ? ROLLING_WINDOW_PERIOD[period] : 0;
  return length === undefined ? undefined : [today.getTime() - length * DAY, today.getTime()];
}

/** The filter that matches the records of a time frame. Today is that of the member's profile, as in the figure. */
export function convertTimeFrameToFilter(timeFrame: TimeFrame, now = todayAtTimeZone()): WidgetFilter {
  const { date_field: field } = timeFrame;
  const today = new Date(startOfDayUtc(now));
  const days = field ? daysOf(timeFrame, today) : undefined;
  if (!field || !days) return { operator: Operator.And, fields: [] };
  const [first, last] = days.map((day) => ({
    date_mode: 'exact_date',
    date_mode_value: new Date(day).toISOString().slice(0, 10),
    label: 'Exact date',
  }));
  return {
    operator: Operator.And,
    fields: [
      { field, comparison: Comparisons.is_on_or_after, value: first },
      { field, comparison: Comparisons.is_on_or_before, value: last },
    ],
  };
}
