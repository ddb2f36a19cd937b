export const DAY = 86_400_000;

/** When and where a filter is applied: date conditions compare days in the member's time zone. */
export interface DateContext {
  now: number;
  /** The member's wall-clock time at a moment, as if it were UTC. */
  clockOf(moment: number): number;
  /** Midnight UTC of a moment's day in the member's time zone. */
  dayOf(moment: number): number;
  /** The periods of the conditions, which are the same for all records. */
  periods: WeakMap<DateConditionValue, Period | undefined>;
}

export interface StoredDate {
  date?: unknown;
  include_time?: boolean;
}

const QUARTER_HOUR = 900_000;

/** By time zone, because formatting a date takes longer than the rest of a condition. */
const clocks = new Map<string, DateContext['clockOf']>();

export function createDateContext(timeZone: string): DateContext {
  const clockOf = clocks.get(timeZone) ?? createClock(timeZone);
  clocks.set(timeZone, clockOf);
  return {
    now: Date.now(),
    clockOf,
    dayOf: (moment) => startOfDay(clockOf(moment)),
    periods: new WeakMap(),
  };
}

function createClock(timeZone: string): DateContext['clockOf'] {
  // Swedish dates are written like ISO dates.
  const format = new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  // In every time zone, clocks are only changed on a quarter of an hour.
  const offsets = new Map<number, number>();
  return (moment) => {
    if (Number.isNaN(moment)) return moment;
    const quarter = Math.floor(moment / QUARTER_HOUR) * QUARTER_HOUR;
    const offset =
      offsets.get(quarter) ?? Date.parse(`${format.format(quarter).replace(' ', 'T')}Z`) - quarter;
    offsets.set(quarter, offset);
    return moment + offset;
  };
}

/** Epoch milliseconds; NaN without a valid date. Strings without a time zone are UTC. */
export function momentOf(text: unknown) {
  if (typeof text !== 'string') return Number.NaN;
  return Date.parse(/T[^TZ+-]*$/.test(text) ? `${text}Z` : text);
}

/** The wall-clock time that the member reads. Dates with a time are moments, the others are days. */
export function shownTime({ date, include_time }: StoredDate, { clockOf }: DateContext) {
  const moment = momentOf(date);
  return include_time ? clockOf(moment) : startOfDay(moment);
}

export function shownDay(stored: StoredDate, context: DateContext) {
  return startOfDay(shownTime(stored, context));
}

function startOfDay(moment: number) {
  return Math.floor(moment / DAY) * DAY;
}

/** The same day of another month, or that month's last day. */
function addMonths(day: number, months: number) {
  const date = new Date(day);
  const wanted = date.getUTCDate();
  date.setUTCMonth(date.getUTCMonth() + months, 1);
  const lastDay = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  return date.setUTCDate(Math.min(wanted, lastDay));
}

const days: { [mode: string]: number } = {
  today: 0,
  tomorrow: 1,
  yesterday: -1,
};
const weeks: { [mode: string]: number } = {
  past_week: -1,
  one_week_ago: -1,
  next_week: 1,
  one_week_from_now: 1,
};
const months: { [mode: string]: number } = {
  past_month: -1,
  one_month_ago: -1,
  next_month: 1,
  one_month_from_now: 1,
  past_year: -12,
  one_year_ago: -12,
  next_year: 12,
  one_year_from_now: 12,
};

export interface DateConditionValue {
  date_mode?: string;
  date_mode_value?: unknown;
}

interface Period {
  start: number;
  end: number;
  /** The day that "before" and "after" compare with: the end that is not today. */
  limit: number;
}

function periodOf(
  { date_mode: mode = '', date_mode_value: value }: DateConditionValue,
  context: DateContext,
) {
  const today = context.dayOf(context.now);
  const only = (day: number): Period => ({ start: day, end: day, limit: day });
  const untilToday = (day: number): Period => ({
    start: Math.min(day, today),
    end: Math.max(day, today),
    limit: day,
  });
  if (mode in days) return only(today + (days[mode] ?? 0) * DAY);
  if (mode in weeks) return untilToday(today + (weeks[mode] ?? 0) * 7 * DAY);
  if (mode in months) return untilToday(addMonths(today, months[mode] ?? 0));
  if (mode === 'past_number_of_days') return untilToday(today - Number(value) * DAY);
  if (mode === 'next_number_of_days') return untilToday(today + Number(value) * DAY);
  if (mode === 'exact_date') return only(value ? startOfDay(momentOf(value)) : today);
  if (mode === 'exact_date_time') return only(value ? context.dayOf(momentOf(value)) : today);
  if (mode !== 'date_range') return undefined;
  const { lower, upper } = (value ?? {}) as { lower?: unknown; upper?: unknown };
  const [start, end] = [lower, upper].map((text) => startOfDay(momentOf(text))) as [number, number];
  return { start: Math.min(start, end), end: Math.max(start, end), limit: end };
}

function cachedPeriod(wanted: unknown, context: DateContext) {
  if (typeof wanted !== 'object' || wanted === null) return undefined;
  if (!context.periods.has(wanted)) context.periods.set(wanted, periodOf(wanted, context));
  return context.periods.get(wanted);
}

export function matchesDate(comparison: string, stored: StoredDate, wanted: unknown, context: DateContext) {
  const day = shownDay(stored, context);
  const hasDate = !Number.isNaN(day);
  if (comparison === 'is_empty') return !hasDate;
  if (comparison === 'is_not_empty') return hasDate;
  const period = cachedPeriod(wanted, context);
  const isWithin = period !== undefined && day >= period.start && day <= period.end;
  const limit = period?.limit ?? Number.NaN;
  switch (comparison) {
    case 'is':
      return isWithin;
    case 'is_not':
      return !isWithin;
    case 'is_before':
      return day < limit;
    case 'is_on_or_before':
      return day <= limit;
    case 'is_after':
      return day > limit;
    case 'is_on_or_after':
      return day >= limit;
    default:
      return true;
  }
}

/** Whether a due date has passed, or had passed when the record was completed. */
export function isOverdue(due: StoredDate, completedOn: number | undefined, context: DateContext) {
  const reference = completedOn ?? context.now;
  const moment = momentOf(due.date);
  return due.include_time ? reference > moment : context.dayOf(reference) > startOfDay(moment);
}
