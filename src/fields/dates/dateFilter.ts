import type { Duration } from 'date-fns';
import { add } from 'date-fns/add';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { DateModes } from '@/model/fields/DateModes';
import { Comparisons } from '@/model/reports/Comparisons';
import type { DateConditionValue } from '@/model/reports/filterTree';
import { lookUp } from '@/utils/lookUp';
import type { DateValue } from './DateValue';
import { asWallClock, endOfDayUtc, serverToLocalDate, startOfDayUtc, todayAtTimeZone } from './timeZone';
import type { WallClock } from './WallClock';

export type DateFilterValueModel = DateConditionValue;

/** The ends of a period in the member's time zone, in either order. */
export interface DateInterval {
  upper: WallClock;
  lower: WallClock;
}

/** The length of each period, counted from today. */
const periods: { readonly [mode in DateModes]?: Duration } = {
  past_week: { weeks: -1 },
  one_week_ago: { weeks: -1 },
  next_week: { weeks: 1 },
  one_week_from_now: { weeks: 1 },
  past_month: { months: -1 },
  one_month_ago: { months: -1 },
  next_month: { months: 1 },
  one_month_from_now: { months: 1 },
  past_year: { years: -1 },
  one_year_ago: { years: -1 },
  next_year: { years: 1 },
  one_year_from_now: { years: 1 },
};

const singleDays: { readonly [mode in DateModes]?: number } = { yesterday: -1, today: 0, tomorrow: 1 };

function isDateFilter(value: unknown): value is DateFilterValueModel {
  return typeof value === 'object' && value !== null && 'date_mode' in value;
}

/**
 * The period of a date condition, relative to today in the member's time zone.
 *
 * @param widen whether to extend the far end to the start or end of its day
 */
export function handleDateFilter(
  { date_mode: mode, date_mode_value: wanted }: DateFilterValueModel,
  widen = true,
): DateInterval | undefined {
  const today = startOfDay(todayAtTimeZone());

  const singleDay = lookUp(singleDays, mode);
  if (singleDay !== undefined) {
    const day = add(today, { days: singleDay });
    const [far, near] = singleDay < 0 ? [startOfDay, endOfDay] : [endOfDay, startOfDay];
    return { upper: widen ? far(day) : day, lower: near(day) };
  }

  const text = typeof wanted === 'string' ? wanted : '';
  if (mode === DateModes.exact_date) {
    const day = text ? startOfDay(asWallClock(text)) : today;
    return { upper: day, lower: day };
  }
  if (mode === DateModes.exact_date_time) {
    const moment = text ? serverToLocalDate(text, true) : todayAtTimeZone();
    return { upper: moment, lower: moment };
  }
  if (mode === DateModes.date_range) {
    const range = typeof wanted === 'object' ? wanted : null;
    const upper = serverToLocalDate(range?.upper);
    return { upper: widen ? endOfDay(upper) : upper, lower: serverToLocalDate(range?.lower) };
  }

  const isPastDays = mode === DateModes.past_number_of_days;
  const isDays = isPastDays || mode === DateModes.next_number_of_days;
  const period = isDays ? { days: Number(wanted) * (isPastDays ? -1 : 1) } : lookUp(periods, mode);
  if (!period) return undefined;
  const far = add(today, period);
  const looksBack = isPastDays || far < today;
  return {
    upper: widen && !looksBack ? endOfDay(far) : far,
    lower: looksBack ? endOfDay(today) : today,
  };
}

interface Bounds {
  mode: DateModes;
  /** The ends of a range, or the mode's only value. */
  from: unknown;
  to: unknown;
  today: number;
  start: number;
  end: number;
  /** The day to which "before" and "after" compare. */
  dayStart: number;
  dayEnd: number;
}

const keptBounds = new WeakMap<object, Bounds>();

/** Cached for each day: a condition is tested against every record of a report. */
function getBounds(value: unknown): Bounds | undefined {
  if (!isDateFilter(value)) return undefined;
  const today = startOfDayUtc(todayAtTimeZone());
  const kept = keptBounds.get(value);
  const { date_mode: mode, date_mode_value: wanted } = value;
  const range = typeof wanted === 'object' ? wanted : undefined;
  const [from, to] = range ? [range.lower, range.upper] : [wanted, undefined];
  // While a filter is edited, its inputs may change the value in place, even a single end of a range.
  if (kept?.today === today && kept.mode === mode && kept.from === from && kept.to === to) return kept;

  const widened = handleDateFilter(value);
  const day = handleDateFilter(value, false)?.upper;
  if (!widened || !day) return undefined;
  // Only days are compared, even for an exact time, which other clients can store.
  const [lower, upper] = [startOfDayUtc(widened.lower), startOfDayUtc(widened.upper)];
  const bounds: Bounds = {
    mode,
    from,
    to,
    today,
    start: Math.min(lower, upper),
    end: Math.max(lower, upper),
    dayStart: startOfDayUtc(day),
    dayEnd: endOfDayUtc(day),
  };
  keptBounds.set(value, bounds);
  return bounds;
}

/** Whether a date, in the member's time zone, matches a condition. */
export function matchesDateCondition(
  comparison: Comparisons,
  value: Partial<DateValue> | null | undefined,
  conditionValue: unknown,
): boolean {
  const stored = value?.date;
  if (comparison === Comparisons.is_empty) return !stored;
  if (comparison === Comparisons.is_not_empty) return !!stored;

  const day = stored ? startOfDayUtc(serverToLocalDate(stored, value.include_time)) : NaN;
  const bounds = getBounds(conditionValue);
  const isInside = () => !!bounds && day >= bounds.start && day <= bounds.end;
  switch (comparison) {
    case Comparisons.is_not:
      return !isInside();
    case Comparisons.is:
      return isInside();
    case Comparisons.is_before:
      return !!bounds && day < bounds.dayStart;
    case Comparisons.is_on_or_before:
      return !!bounds && day <= bounds.dayEnd;
    case Comparisons.is_after:
      return !!bounds && day > bounds.dayEnd;
    case Comparisons.is_on_or_after:
      return !!bounds && day >= bounds.dayStart;
    default:
      return true;
  }
}
