/*
 * Holds the calculations of the world clock, free of any rendering: the order of the cities, the
 * delay to the next minute, day or night, and the text about the time difference. Times arrive as
 * wall clocks already converted to their zones, so comparing two of them gives the difference
 * between the zones.
 */
import { startOfDayUtc } from '@/fields/dates/timeZone';
import type { WallClock } from '@/fields/dates/WallClock';
import type { Translate } from '@/i18n/i18n';

export const TWELVE_HOURS_FORMAT = 'h:mmaaa';
export const TWENTY_FOUR_HOURS_FORMAT = 'HH:mm';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/**
 * Sorts a copy, so the widget's own list stays as it is. Cities with an equal order keep their
 * sequence.
 */
export function getSortedCities<City extends { sort_order: number }>(cities: readonly City[]): City[] {
  return [...cities].sort((a, b) => a.sort_order - b.sort_order);
}

/** The time zone data of some devices is wrong for Greenland. */
export function replaceBrokenTimezones(timeZone: string): string {
  return timeZone.replace(/America\/(Nuuk|Scoresbysund)/, 'Atlantic/Cape_Verde');
}

/** The milliseconds to the next full minute. */
export function getTimeDiffToNextMinute(now: number): number {
  // On a full minute this is 60,000 and not 0, so a timer does not fire again at once.
  return MINUTE - (now % MINUTE);
}

export function isDayTime(cityTime: WallClock): boolean {
  const hour = cityTime.getHours();
  // 06:00 is already day and 18:00 already night.
  return hour >= 6 && hour < 18;
}

/** How a city's clock differs from the member's: "Tomorrow, 5:30 hours ahead". */
export function getTimezoneDifferenceText(cityTime: WallClock, userTime: WallClock, t: Translate): string {
  const [city, user] = [cityTime.getTime(), userTime.getTime()];
  // Compares the hour on the clock, not the offset: 10:40 and 10:10 count as the same zone, 10:10
  // and 09:40 do not.
  if (Math.floor(city / HOUR) === Math.floor(user / HOUR))
    return t('dashboard.widgets.world-clock.your-timezone');

  // Only the sign matters. It comes from the calendar days, so 23:30 against 00:30 is "tomorrow"
  // although just one hour apart.
  const days = startOfDayUtc(cityTime) - startOfDayUtc(userTime);
  const day = days > 0 ? 'tomorrow' : days < 0 ? 'yesterday' : 'today';
  const total = Math.round(Math.abs(user - city) / MINUTE);
  // 330 minutes give 5 and 30, written "5:30"; 60 give 1 and 0, written "1".
  const [hours, minutes] = [Math.floor(total / 60), total % 60];
  return t(`dashboard.widgets.world-clock.hours-${user >= city ? 'behind' : 'ahead'}`, {
    count: hours,
    $day: t(`dashboard.widgets.world-clock.${day}`),
    $amount: minutes ? `${hours}:${minutes}` : hours,
  });
}
