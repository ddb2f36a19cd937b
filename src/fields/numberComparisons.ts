import { Comparisons } from '@/model/reports/Comparisons';
import { compareLongDecimals, isLongDecimal, isPlainDecimal } from './longDecimals';
import { plainText, singleValue } from './readValue';

/** Undefined becomes NaN, and so does what is too large for a number; null and an empty string become 0. */
export function toNumber(value: unknown): number {
  const single = typeof value === 'number' ? value : singleValue(value);
  const number = typeof single === 'object' && single !== null ? NaN : Number(single);
  return Number.isFinite(number) ? number : NaN;
}

const withoutExponent = { maximumFractionDigits: 20, useGrouping: false };

/**
 * The number as stored on the server; an empty string when there is none. Never with an exponent, which formulas have for
 * results near 0: cut to two decimals, 5.55e-17 would be 5.55.
 */
export function numberText(value: unknown): string {
  const single = typeof value === 'number' ? value : singleValue(value);
  const isNumber = typeof single === 'number' || typeof single === 'string';
  if (!isNumber || !Number.isFinite(Number(single))) return '';
  const text = plainText(single).trim();
  return text === '' || isPlainDecimal(text) ? text : Number(text).toLocaleString('en-US', withoutExponent);
}

/** Avoids `numberText` for numbers, because filters and sorting call this for every record. */
export function isNumberMissing(value: unknown): boolean {
  return typeof value === 'number' ? !Number.isFinite(value) : numberText(value) === '';
}

/** `emptyKey` is used for records without a number and decides whether they sort first or last. */
export function numberSortKey<T>(value: unknown, emptyKey: T): number | T {
  return isNumberMissing(value) ? emptyKey : toNumber(value);
}

/**
 * The same for equal numbers, however they are written. Starts with "-", because objects list integer keys first, whatever
 * the insertion order.
 */
export function numberGroupKey(value: unknown): string {
  const text = numberText(value);
  if (text === '') return '';
  const shortest = text.includes('.') ? text.replace(/\.?0*$/, '') : text;
  return `-${isLongDecimal(shortest) ? shortest : Number(text) + 0}`;
}

/** Comparisons of numeric types. */
export function matchesNumber(
  comparison: Comparisons,
  subject: number,
  wanted: number,
  isEmpty: boolean,
): boolean {
  switch (comparison) {
    case Comparisons.is_empty:
      return isEmpty;
    case Comparisons.is_not_empty:
      return !isEmpty;
    case Comparisons.is_equal_to:
      return Object.is(subject + 0, wanted + 0);
    case Comparisons.is_not_equal_to:
      return !Object.is(subject + 0, wanted + 0);
    case Comparisons.is_greater_than:
      return subject > wanted;
    case Comparisons.is_less_than:
      return subject < wanted;
    case Comparisons.is_equal_or_greater_than:
      return subject >= wanted;
    case Comparisons.is_equal_or_less_than:
      return subject <= wanted;
    default:
      return true;
  }
}

/** Like `matchesNumber`, but an empty value, which is read as 0, does not match "less than". */
export function matchesOptionalNumber(
  comparison: Comparisons,
  subject: number,
  wanted: number,
  isEmpty: boolean,
): boolean {
  const asksForLess =
    comparison === Comparisons.is_less_than || comparison === Comparisons.is_equal_or_less_than;
  return (!isEmpty || !asksForLess) && matchesNumber(comparison, subject, wanted, isEmpty);
}

/**
 * Like `matchesOptionalNumber`, for values stored as strings, which may have more digits than a number can represent.
 */
export function matchesDecimal(comparison: Comparisons, value: unknown, wanted: unknown): boolean {
  const isEmpty = isNumberMissing(value);
  const subject = toNumber(value);
  const limit = toNumber(wanted);
  if (subject === limit) {
    const texts = [numberText(value), numberText(wanted)] as const;
    if (texts.every(isLongDecimal)) {
      return matchesOptionalNumber(comparison, compareLongDecimals(...texts), 0, isEmpty);
    }
  }
  return matchesOptionalNumber(comparison, subject, limit, isEmpty);
}

/**
 * For types whose value is stored as a number and may be 0. It is a text in records that still have the default value of
 * their field.
 */
export function matchesStoredNumber(comparison: Comparisons, value: unknown, wanted: unknown): boolean {
  const isMissing = isNumberMissing(value);
  const isEquality = comparison === Comparisons.is_equal_to || comparison === Comparisons.is_not_equal_to;
  const subject = isEquality && isMissing ? NaN : toNumber(value);
  return matchesNumber(comparison, subject, toNumber(wanted), isMissing);
}
