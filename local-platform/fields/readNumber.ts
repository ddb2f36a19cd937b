import type { Field } from '../data/types.ts';
import { labelsOf } from './labelsOf.ts';
import { currencies } from './registry.ts';

interface Shape {
  decimals: number;
  allowsNegative: boolean;
  /** What may stand before or behind the number. */
  units: string[];
}

/** Digits of every script, and the marks around them, as an English keyboard types them. */
function plainCharacters(text: string): string {
  return text
    .replace(/\p{Cf}/gu, '')
    .replace(/[\uFF01-\uFF5E\uFFE0-\uFFE6]/g, (sign) => sign.normalize('NFKC'))
    .replace(/\p{Nd}/gu, (digit) => {
      const code = digit.codePointAt(0)!;
      let first = code;
      while (/\p{Nd}/u.test(String.fromCodePoint(first - 1))) first -= 1;
      return String((code - first) % 10);
    })
    .replace(/[\u2010-\u2015\u2212\uFE58\uFE63]/g, '-')
    .replace(/[‘’ʼ´`]/g, "'")
    .replace(/٫/g, '.')
    .replace(/٬/g, ',')
    .replace(/\s/g, ' ')
    .trim();
}

const ANY_DECIMALS = 20;

/** Numbers and percentages without a precision keep their decimals, while all others have none. */
export function decimalsOf({ field_type: type, params }: Pick<Field, 'field_type' | 'params'>): number {
  return Number(params.precision ?? (type === 'numberfield' || type === 'percentfield' ? ANY_DECIMALS : 0));
}

function shapeOf({ field_type: type, params }: Pick<Field, 'field_type' | 'params'>): Shape {
  const settings = params as {
    allow_negative?: boolean;
    currency?: string | null;
  };
  const { allow_negative: allowsNegative = false, currency } = settings;
  const shape = { decimals: decimalsOf({ field_type: type, params }), allowsNegative };
  if (type === 'percentcompletefield') return { decimals: Infinity, allowsNegative: false, units: ['%'] };
  if (type === 'numbersliderfield') return { decimals: 0, allowsNegative: true, units: [] };
  if (type === 'percentfield') return { ...shape, units: ['%'] };
  if (type === 'currencyfield') {
    const code = currency || 'USD';
    const sign = currencies.find((known) => known.code === code)?.sign ?? '';
    return { ...shape, units: [code, sign, sign.replace(/\p{L}/gu, '')] };
  }
  return { ...shape, units: Object.values(labelsOf({ field_type: type, params })) };
}

function withoutUnits(text: string, units: string[]): string {
  const names = units
    .map(plainCharacters)
    .filter((unit) => /[^\d\s.,'+-]/.test(unit))
    .sort((a, b) => b.length - a.length)
    .map((unit) => unit.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&'));
  if (names.length === 0) return text;
  const unit = `(?:${names.join('|')})`;
  return text
    .replace(new RegExp(`^([-+]?) ?${unit} ?`, 'i'), '$1')
    .replace(new RegExp(` ?${unit}$`, 'i'), '');
}

/**
 * What a single mark before exactly three digits means: "1,250" and "1.250" are read as the app shows numbers, and
 * otherwise as the region writes them. Undefined if neither tells.
 */
function isDecimalPoint(mark: string, locale: string, decimals: number): boolean | undefined {
  // No percentage has thousands.
  if (decimals === Infinity) return true;
  const hasDecimalComma = new Intl.NumberFormat(locale).format(0.5).includes(',');
  if (mark === ',' && !hasDecimalComma) return false;
  if (decimals === ANY_DECIMALS && mark === '.' && hasDecimalComma) return undefined;
  if (decimals > 2) return true;
  const isWhole = mark === '.' ? hasDecimalComma : decimals === 0;
  return isWhole ? false : undefined;
}

/**
 * The number in a text, as the platform stores it; null for an empty text, and undefined for one that is no number of this
 * field. The app reads typed numbers in the same way.
 *
 * @param locale of the member, such as "de-DE"
 */
export function readNumber(
  text: string,
  field: Pick<Field, 'field_type' | 'params'>,
  locale: string,
): string | null | undefined {
  const { decimals, allowsNegative, units } = shapeOf(field);
  const typed = plainCharacters(text);
  if (!typed) return null;
  const bare = withoutUnits(typed, units).replace(/(\d)[.,]-+$/, '$1');
  const [, minus, number = ''] = /^([-+]?) ?([\d.,' ]*\d)[.,]?$/.exec(bare) ?? [];
  const [, before = '', mark = '', after = ''] = /^(.*)([.,])(\d*)$/.exec(number) ?? [];
  const isUnclear = /^[1-9]\d{0,2}$/.test(before) && after.length === 3;
  const writing = text.includes('٫') ? 'en-US' : locale;
  const hasPoint = isUnclear
    ? isDecimalPoint(mark, writing, decimals)
    : mark !== '' && !before.includes(mark);
  const whole = hasPoint ? before : number;
  const isGrouped = /^\d*$|^\d{1,3}([.,' ])\d{3}(\1\d{3})*$|^\d{1,2}(,\d{2})+,\d{3}$/.test(whole);
  if (!number || hasPoint === undefined || !isGrouped || (minus === '-' && !allowsNegative)) return undefined;

  const digits = whole.replace(/\D/g, '').replace(/^0+(?=\d)/, '') || '0';
  const fraction = hasPoint ? after.replace(/0+$/, '') : '';
  if (digits.length > 16 || fraction.length > decimals) return undefined;
  const read = fraction ? `${digits}.${fraction}` : digits;
  return minus === '-' && /[1-9]/.test(read) ? `-${read}` : read;
}
