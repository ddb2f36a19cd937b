import { getDecimalSign } from '@/i18n/decimalSign';
import { toPlainCharacters } from '@/utils/typedTexts';

export interface NumberSettings {
  /**
   * The largest number of decimals; undefined where any number of them makes sense, as in durations. `Infinity` is for
   * numbers that never have thousands.
   */
  decimals?: number;
  /** For conditions: they can lie between the numbers that a field takes. */
  allowsMoreDecimals?: boolean;
  allowsNegative?: boolean;
  /** What may stand before or behind the number, such as "€" and "EUR". Any other word is refused. */
  units?: readonly string[];
}

/** From so many decimals on, "1.250" is more often 1.25 than a number of thousands. */
const MANY_DECIMALS = 3;

/** For fields without a precision: their cells show all decimals. */
export const ANY_DECIMALS = 20;

/** More than any amount needs, and the most that the platform stores before the point. */
const MAX_DIGITS = 16;

/** A unit of nothing but digits and marks, such as ",000", would take away what was typed. */
const hasWord = (unit: string) => /[^\d\s.,'+-]/.test(unit);

function withoutUnits(text: string, units: readonly string[]): string {
  const names = units.map(toPlainCharacters).filter(hasWord);
  if (names.length === 0) return text;
  const sorted = [...names].sort((a, b) => b.length - a.length);
  const unit = `(?:${sorted.map((name) => name.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')).join('|')})`;
  return text
    .replace(new RegExp(`^([-+]?) ?${unit} ?`, 'i'), '$1')
    .replace(new RegExp(` ?${unit}$`, 'i'), '');
}

/** In groups of three, or as in India of two and a last one of three. */
function isGrouped(digits: string): boolean {
  return /^\d*$|^\d{1,3}([.,' ])\d{3}(\1\d{3})*$|^\d{1,2}(,\d{2})+,\d{3}$/.test(digits);
}

/**
 * Whether the mark in "1,250" or "1.250" stands before decimals; undefined if nobody can know. Cells write "1,250.50" for
 * everybody, and what they show has to keep its meaning. Beyond that, the region decides.
 */
function isBeforeDecimals(mark: string, decimalSign: string, decimals?: number): boolean | undefined {
  if (decimals === Infinity) return true;
  if (mark === ',' && decimalSign === '.') return false;
  // There, "1.250" is typed for thousands, and copied from a cell for decimals.
  if (decimals === ANY_DECIMALS && mark !== decimalSign) return undefined;
  if (decimals !== undefined && decimals >= MANY_DECIMALS) return true;
  if (mark === ',') return decimals === 0 ? false : undefined;
  if (decimalSign === ',') return false;
  return decimals === undefined ? true : undefined;
}

/** The digits before and after the decimal point; undefined if the marks between them make no sense. */
function splitNumber(number: string, decimalSign: string, decimals?: number) {
  const [, before = '', mark = '', after = ''] = /^(.*)([.,])(\d*)$/.exec(number) ?? [];
  const isUnclear = /^[1-9]\d{0,2}$/.test(before) && after.length === 3;
  const hasDecimals = isUnclear
    ? isBeforeDecimals(mark, decimalSign, decimals)
    : mark !== '' && !before.includes(mark);
  if (hasDecimals === undefined) return undefined;
  const whole = hasDecimals ? before : number;
  return isGrouped(whole)
    ? { whole: whole.replace(/\D/g, ''), fraction: hasDecimals ? after.replace(/0+$/, '') : '' }
    : undefined;
}

/**
 * Reads a typed, pasted or dictated number. Returns it as it is stored, like "-1250.5", null for an empty text, and
 * undefined for one that has to be refused.
 *
 * @param decimalSign what the member's region writes before decimals: it decides what "1.250" means
 */
export function readNumber(
  text: string,
  { decimals, allowsMoreDecimals = false, allowsNegative = false, units = [] }: NumberSettings = {},
  decimalSign = getDecimalSign(),
): string | null | undefined {
  const typed = toPlainCharacters(text);
  if (!typed) return null;
  // "90,-" and "90.–" have no cents.
  const bare = withoutUnits(typed, units).replace(/(\d)[.,]-+$/, '$1');
  // A mark at the end is left over from typing.
  const [, minus, number] = /^([-+]?) ?([\d.,' ]*\d)[.,]?$/.exec(bare) ?? [];
  // The Arabic mark stands before decimals in every region.
  const sign = text.includes('٫') ? '.' : decimalSign;
  const parts = number === undefined ? undefined : splitNumber(number, sign, decimals);
  if (!parts || (minus === '-' && !allowsNegative)) return undefined;
  const whole = parts.whole.replace(/^0+(?=\d)/, '') || '0';
  const longest = allowsMoreDecimals ? Infinity : (decimals ?? Infinity);
  if (whole.length > MAX_DIGITS || parts.fraction.length > longest) return undefined;
  const digits = parts.fraction ? `${whole}.${parts.fraction}` : whole;
  return minus === '-' && /[1-9]/.test(digits) ? `-${digits}` : digits;
}
