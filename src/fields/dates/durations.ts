import { i18n } from '@/i18n/i18n';
import { isEnglish } from '@/i18n/writing';
import { toPlainCharacters } from '@/utils/typedTexts';
import { readNumber } from '../readNumber';
import { formatDurationTime, getUnitOfWord, type DurationUnit } from './durationWords';
import { getTime } from './timeZone';

const unitSeconds: Record<DurationUnit, number> = { days: 86_400, hours: 3600, minutes: 60, seconds: 1 };

/** The units of a duration format such as "hh:mm". */
const formatKeys = { dd: 'days', hh: 'hours', mm: 'minutes', ss: 'seconds' } as const;
type FormatKey = keyof typeof formatKeys;
const allFormatKeys = Object.keys(formatKeys) as FormatKey[];

const defaultUnits: readonly DurationUnit[] = ['hours', 'minutes', 'seconds'];

type Seconds = number | string | null | undefined;

interface UnitCount {
  unit: DurationUnit;
  count: number;
}

function unitsOf(durationFormat: string): DurationUnit[] {
  const keys = durationFormat.split(':');
  return allFormatKeys.filter((key) => keys.includes(key)).map((key) => formatKeys[key]);
}

/** Splits seconds into units, largest first; a remainder below the last unit is dropped. */
function split(seconds: number, units: readonly DurationUnit[]): UnitCount[] {
  let rest = Math.abs(seconds);
  return units.map((unit) => {
    const count = Math.floor(rest / unitSeconds[unit]);
    rest -= count * unitSeconds[unit];
    return { unit, count };
  });
}

/** Rounds before splitting, so that 59.9 minutes carry over into the hours. */
function splitRounded(seconds: number, units: readonly DurationUnit[]) {
  const smallest = unitSeconds[units.at(-1) ?? 'seconds'];
  return split(Math.round(seconds / smallest) * smallest, units);
}

/** Only formulas can result in negative durations. */
function write(seconds: number, counts: readonly UnitCount[], writeUnit: (count: UnitCount) => string) {
  const text = counts.map(writeUnit).join(' ');
  return seconds < 0 && counts.some(({ count }) => count > 0) ? `-${text}` : text;
}

function withoutLeadingZeros(counts: UnitCount[]) {
  const first = counts.findIndex(({ count }) => count > 0);
  return counts.slice(first === -1 ? -1 : first);
}

/**
 * Parses a typed duration such as "2h 30m" into seconds, with unit words of any language; returns 0 when it is
 * invalid. A number is taken as milliseconds.
 */
export function convertInputDuration(input: string | number): number {
  return typeof input === 'number' ? Math.trunc(input / 1000) : (parseDuration(input) ?? 0);
}

/** Like `convertInputDuration`, but tells an invalid text from "0h". */
export function parseDuration(input: string): number | undefined {
  const plain = toPlainCharacters(input);
  // Any other number needs a unit: "2h 30" could mean minutes or seconds.
  if (plain === '0') return 0;
  let isUnreadable = false;
  const typed = plain.replace(/(^| )[.,](?=\d)/g, '$10.').replace(/\d(?:[\d.,' ]*\d)?/g, (number) => {
    const read = readNumber(number);
    isUnreadable ||= read === undefined;
    return read ?? '';
  });
  // "1:30h" is not 130 hours.
  if (isUnreadable || /\d[^\d\s.\p{L}\p{M}]+\d/u.test(typed)) return undefined;
  const text = typed
    // Romanian puts a "de" between a number from 20 on and its unit: "20 de minute".
    .replace(/(\d)\s+de\s/g, '$1 ')
    .replace(/[@,~!#$%^&*()+=[{\]}|\\'<>?/;:]|\.`|""/g, '');
  const tokens = text.match(/\d+(?:\.\d+)?|[^\d\s]+/g) ?? [];

  let seconds: number | undefined;
  for (let index = 0; index < tokens.length; index += 2) {
    const unit = getUnitOfWord(tokens[index + 1] ?? '', i18n.language);
    const count = Number(tokens[index]);
    // Reading only a part of "2 hours and 5 minutes" or "2 hours thirty" would store less than was typed.
    if (!unit || Number.isNaN(count)) return undefined;
    seconds = (seconds ?? 0) + count * unitSeconds[unit];
  }
  return seconds === undefined ? undefined : Math.round(seconds);
}

/** Toggles a unit of a duration format. */
export function getDurationFormat(unit: string, current: string) {
  const keys = current.split(':');
  return allFormatKeys.filter((key) => keys.includes(key) !== (key === unit)).join(':');
}

/** In the member's language. English sets no space between a number and a unit's letter: "1h 30m". */
function writeShort(seconds: number, counts: readonly UnitCount[], style: string) {
  const words = formatDurationTime(i18n.language, style) ?? formatDurationTime('en', style);
  const space = isEnglish() && style === 'compact' ? '' : ' ';
  return words ? write(seconds, counts, ({ unit, count }) => count + space + words[unit](count)) : '';
}

/** A duration in the member's language, rounded to the smallest unit of its format. */
export function formatDuration(seconds: Seconds, durationFormat: string | null | undefined, style: string) {
  const total = Number(seconds);
  if (!total || !durationFormat) return '';
  const text = writeShort(total, withoutLeadingZeros(splitRounded(total, unitsOf(durationFormat))), style);
  return isEnglish() ? text.replace(/\d(?=(\d{3})+(?!\d))/g, '$&,') : text;
}

/** A rounded duration in the given language, with all units of the format, even those that are 0. */
export function humanizeDuration(
  seconds: Seconds,
  style: string,
  durationFormat: string | null | undefined,
  language: string,
) {
  const total = Number(seconds);
  const words = formatDurationTime(language, style);
  if (!total || !words) return '';
  const counts = splitRounded(total, durationFormat ? unitsOf(durationFormat) : defaultUnits);
  return write(total, counts, ({ unit, count }) => `${count} ${words[unit](count)}`);
}

/** A duration in the given language without the units that are 0, such as "1 hr 5 secs"; an empty string for none. */
export function formatTimeHumanizer(seconds: Seconds, language: string, style: string) {
  const total = Number(seconds);
  const words = formatDurationTime(language, style);
  if (!total || !words) return '';
  const counts = split(total, ['days', ...defaultUnits]).filter(({ count }) => count > 0);
  return write(total, counts, ({ unit, count }) => `${count} ${words[unit](count)}`);
}

/**
 * The header of a group of durations. Unlike cells it is not rounded, because reports store it as the key of a
 * collapsed group.
 */
export function getDurationHumanizeValue(
  seconds: Seconds,
  options: { display_format: string; duration_format: string; selectedLanguage: { value: string } },
): string | undefined {
  const total = Number(seconds);
  const words = formatDurationTime(options.selectedLanguage.value, options.display_format);
  if (!total || !words) return undefined;
  const counts = withoutLeadingZeros(split(total, unitsOf(options.duration_format)));
  return write(total, counts, ({ unit, count }) => `${count} ${words[unit](count)}`);
}

/**
 * A short format in the member's language, such as "1h 30m", which `convertInputDuration` can parse without loss.
 *
 * @param showsZero whether 0 is formatted as "0h 0m" instead of an empty string
 */
export function getFormatTimeByDuration(seconds: Seconds, showsZero = false) {
  const total = Math.round(Number(seconds) || 0);
  if (!total && !showsZero) return '';
  const counts = split(total, defaultUnits).filter(({ unit, count }) =>
    total ? count > 0 : unit !== 'seconds',
  );
  return writeShort(total, counts, 'compact');
}

/** The time between two moments in the same short format. */
export function getFormatTimeByDates(start: string | Date, end: string | Date, showsZero = false) {
  const milliseconds = getTime(end) - getTime(start);
  return getFormatTimeByDuration(Math.abs(milliseconds) / 1000, showsZero);
}
