import { lookUp } from '@/utils/lookUp';

const WEEK = 7 * 24 * 60 * 60 * 1000;

interface Zone {
  format: Intl.DateTimeFormat | undefined;
  /** The offset by week; undefined for weeks in which it changes. */
  weeks: Map<number, number | undefined>;
}

const zones = new Map<string, Zone>();

/** Older phones know these only by their former names. */
const formerNames: { [timeZone: string]: string | undefined } = {
  'America/Nuuk': 'America/Godthab',
  'Europe/Kyiv': 'Europe/Kiev',
  'Pacific/Kanton': 'Pacific/Enderbury',
};

function createFormat(timeZone: string): Intl.DateTimeFormat | undefined {
  try {
    return new Intl.DateTimeFormat('en-US', {
      timeZone,
      hour12: false,
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
  } catch {
    const formerName = lookUp(formerNames, timeZone);
    // A time zone unknown to this device is treated as UTC.
    return formerName ? createFormat(formerName) : undefined;
  }
}

function readOffset(format: Intl.DateTimeFormat, time: number) {
  // Not every phone's JavaScript engine supports `formatToParts` or offset names, so parse the formatted numbers.
  const [month = 1, day = 1, year = 1970, hour = 0, minute = 0, second = 0] = (
    format.format(time).match(/\d+/g) ?? []
  ).map(Number);
  return Date.UTC(year, month - 1, day, hour % 24, minute, second) - Math.floor(time / 1000) * 1000;
}

function findZone(timeZone: string): Zone {
  let zone = zones.get(timeZone);
  if (!zone) zones.set(timeZone, (zone = { format: createFormat(timeZone), weeks: new Map() }));
  return zone;
}

/** False for an empty time zone and for one unknown to this device, which `getZoneOffset` treats as UTC. */
export function isKnownTimeZone(timeZone: string | null | undefined): timeZone is string {
  return !!timeZone && findZone(timeZone).format !== undefined;
}

/** The time zone's offset from UTC at a moment, in milliseconds. */
export function getZoneOffset(timeZone: string, time: number) {
  if (timeZone === 'UTC' || Number.isNaN(time)) return 0;

  const { format, weeks } = findZone(timeZone);
  if (!format) return 0;

  // Cached by week, because formatting a date is too slow for each record of a large report.
  const week = Math.floor(time / WEEK);
  if (!weeks.has(week)) {
    const first = readOffset(format, week * WEEK);
    weeks.set(week, first === readOffset(format, (week + 1) * WEEK) ? first : undefined);
  }
  return weeks.get(week) ?? readOffset(format, time);
}
