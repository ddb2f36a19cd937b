import { formatDurationTime, unitOfWord, type DurationStyle, type DurationUnit } from './durationWords';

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

/** Spreads seconds over the units, largest first; what the last unit cannot hold is left out. */
function split(seconds: number, units: readonly DurationUnit[]): UnitCount[] {
  let rest = Math.abs(seconds);
  return units.map((unit) => {
    const count = Math.floor(rest / unitSeconds[unit]);
    rest -= count * unitSeconds[unit];
    return { unit, count };
  });
}

/** Rounds before the units are counted, so that 59.9 minutes carry into the hour. */
function splitRounded(seconds: number, units: readonly DurationUnit[]) {
  const smallest = unitSeconds[units.at(-1) ?? 'seconds'];
  return split(Math.round(seconds / smallest) * smallest, units);
}

/** Only a formula gives a time below zero. */
function write(seconds: number, counts: readonly UnitCount[], writeUnit: (count: UnitCount) => string) {
  const text = counts.map(writeUnit).join(' ');
  return seconds < 0 && counts.some(({ count }) => count > 0) ? `-${text}` : text;
}

function withoutLeadingZeros(counts: UnitCount[]) {
  const first = counts.findIndex(({ count }) => count > 0);
  return counts.slice(first === -1 ? -1 : first);
}

/**
 * Seconds from what a person typed, such as "2h 30m", in the unit words of every language; 0 when it
 * cannot be read. A number alone is taken as milliseconds.
 */
export function convertInputDuration(input: string | number): number {
  if (typeof input === 'number') return Math.trunc(input / 1000);
  const text = input
    // Half the languages write "1,5 h"; three digits behind a comma are thousands.
    .replace(/(\d),(?=\d{1,2}(?!\d))/g, '$1.')
    .replace(/[@,~!#$%^&*()+=[{\]}|\\'<>?/;:]|\.`|""/g, '');
  const tokens = text.match(/\d+(?:\.\d+)?|\.\d+|[^\d\s]+/g) ?? [];
  if (tokens.length % 2 === 1 && !Number.isNaN(Number(tokens.at(-1)))) return 0;

  let seconds = 0;
  for (let index = 0; index + 1 < tokens.length; index += 2) {
    const unit = unitOfWord.get(tokens[index + 1] ?? '');
    if (unit) seconds += (Number(tokens[index]) || 0) * unitSeconds[unit];
  }
  return Math.round(seconds);
}

/** Switches one unit of a duration format on or off. */
export function getDurationFormat(unit: string, current: string) {
  const keys = current.split(':');
  return allFormatKeys.filter((key) => keys.includes(key) !== (key === unit)).join(':');
}

const englishWords: Record<DurationStyle, Record<DurationUnit, string>> = {
  compact: { days: 'd', hours: 'h', minutes: 'm', seconds: 's' },
  standard: { days: 'd', hours: 'hr', minutes: 'min', seconds: 'sec' },
  long: { days: 'day', hours: 'hour', minutes: 'minute', seconds: 'second' },
};

/** A duration in English, rounded to the last unit of its format. */
export function formatDuration(seconds: Seconds, durationFormat: string | null | undefined, style: string) {
  const total = Number(seconds);
  const words = englishWords[style as DurationStyle];
  if (!total || !durationFormat || !words) return '';

  const counts = withoutLeadingZeros(splitRounded(total, unitsOf(durationFormat)));
  return write(total, counts, ({ unit, count }) => {
    const number = String(count).replace(/\B(?=(\d{3})+$)/g, ',');
    if (style === 'compact') return number + words[unit];
    return `${number} ${words[unit]}${count === 1 || words[unit] === 'd' ? '' : 's'}`;
  });
}

/** Every unit of the format with its count, rounded, in the words of a language. */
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

/**
 * The header of a group of durations. Reports store it as the key of a closed group, so it is not
 * rounded although the cells are.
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
 * A duration in short, such as "1h 30m", which `convertInputDuration` reads back exactly.
 *
 * @param showsZero whether no time at all is written as "0h 0m" instead of the empty text
 */
export function getFormatTimeByDuration(seconds: Seconds, showsZero = false) {
  const total = Math.round(Number(seconds) || 0);
  const counts = split(total, defaultUnits).filter(({ count }) => count > 0);
  if (!counts.length) return showsZero ? '0h 0m' : '';
  return write(total, counts, ({ unit, count }) => count + englishWords.compact[unit]);
}

/** The time between two moments, in the same short form. */
export function getFormatTimeByDates(start: string | Date, end: string | Date, showsZero = false) {
  const milliseconds = new Date(end).getTime() - new Date(start).getTime();
  return getFormatTimeByDuration(Math.abs(milliseconds) / 1000, showsZero);
}
