const SECOND_IN_MS = 1000;
const MINUTE_IN_MS = 60 * SECOND_IN_MS;
const HOUR_IN_MS = 60 * MINUTE_IN_MS;
const DAY_IN_MS = 24 * HOUR_IN_MS;
const WEEK_IN_MS = 7 * DAY_IN_MS;
const MONTH_IN_MS = 30 * DAY_IN_MS;

/** From the largest to the smallest, as a countdown shows them. */
const TIME_UNITS = [
  ['months', MONTH_IN_MS],
  ['weeks', WEEK_IN_MS],
  ['days', DAY_IN_MS],
  ['hours', HOUR_IN_MS],
  ['minutes', MINUTE_IN_MS],
  ['seconds', SECOND_IN_MS],
] as const;

type TimeUnit = (typeof TIME_UNITS)[number][0];

/** The milliseconds to the next full second. */
export function getTimeDiffToNextSecond(now: number): number {
  return SECOND_IN_MS - (now % SECOND_IN_MS);
}

/** The milliseconds until the target; -1 without one. */
export function getTimestampDiffInMs(target: number | undefined, now: number): number {
  return target === undefined ? -1 : target - now;
}

export function isTargetInThePast(target: number | undefined, now: number): boolean {
  return target !== undefined && now > target;
}

/**
 * The moment that a countdown leads to: the UTC day of one date-time, and the time of day that another one has on this
 * device. Undefined if either is missing.
 */
export function getTargetTimestampInUTC(targetDate: string, targetTime: string): number | undefined {
  const [day, time] = [new Date(targetDate), new Date(targetTime)];
  const target = new Date(
    day.getUTCFullYear(),
    day.getUTCMonth(),
    day.getUTCDate(),
    time.getHours(),
    time.getMinutes(),
    time.getSeconds(),
    time.getMilliseconds(),
  ).getTime();
  return Number.isNaN(target) ? undefined : target;
}

/** The value of each shown unit. The time of a hidden one goes to the next smaller one that is shown. */
export function getDisplayUnitsDataForTimeDifference(
  displayUnits: Readonly<Record<TimeUnit, boolean>>,
  remaining: number,
): { unit: TimeUnit; value: number }[] {
  let rest = Math.max(0, remaining);
  return TIME_UNITS.filter(([unit]) => displayUnits[unit]).map(([unit, length]) => {
    const value = Math.floor(rest / length);
    rest %= length;
    return { unit, value };
  });
}

/** A unit's value in the member's locale, with leading zeros. */
export function formatUnitValue(value: number, locale?: string, pads = 2): string {
  return (locale ? value.toLocaleString(locale) : String(value)).padStart(pads, '0');
}
