import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import { subMonths } from 'date-fns/subMonths';
import { asWallClock, todayAtTimeZone, zonedStringIntoUTCDate } from '@/fields/dates/timeZone';

export const DatePeriods = {
  Today: 'Today',
  Yesterday: 'Yesterday',
  Last_Week: 'Last Week',
  Last_Month: 'Last Month',
  Last_2_Months: 'Last 2 Months',
  Last_3_Months: 'Last 3 Months',
  Last_6_Months: 'Last 6 Months',
  Last_Year: 'Last Year',
} as const;
export type DatePeriods = (typeof DatePeriods)[keyof typeof DatePeriods];

interface Period {
  value: DatePeriods;
  /** A translation key, and the number in its text. */
  label: string;
  count?: number;
  days?: number;
  months?: number;
}

/** In the order of the menu; a period starts so many days or months ago. */
export const datePeriods: readonly Period[] = [
  { value: DatePeriods.Today, label: 'date-type.today' },
  { value: DatePeriods.Yesterday, label: 'date-type.yesterday', days: 1 },
  { value: DatePeriods.Last_Week, label: 'date-type.last-week', days: 7 },
  { value: DatePeriods.Last_Month, label: 'date-type.last-moth', months: 1 },
  { value: DatePeriods.Last_2_Months, label: 'date-type.last-months', count: 2, months: 2 },
  { value: DatePeriods.Last_3_Months, label: 'date-type.last-months', count: 3, months: 3 },
  { value: DatePeriods.Last_6_Months, label: 'date-type.last-months', count: 6, months: 6 },
  { value: DatePeriods.Last_Year, label: 'date-type.last-year', months: 12 },
];

/** The first and last moment of a period: whole days of the member's calendar, up to now. */
export function obtainStartEndISODate(period: DatePeriods) {
  const { days = 0, months = 0 } = datePeriods.find(({ value }) => value === period) ?? {};
  const firstDay = startOfDay(subMonths(subDays(todayAtTimeZone(), days), months));
  const toMoment = (reading: Date) => zonedStringIntoUTCDate(asWallClock(reading));
  // Not by the member's clock, which shows an hour twice when it is set back.
  const end = period === DatePeriods.Yesterday ? toMoment(endOfDay(firstDay)) : new Date();
  return { startISODate: toMoment(firstDay).toISOString(), endISODate: end.toISOString() };
}
