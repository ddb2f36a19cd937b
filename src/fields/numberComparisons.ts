import { Comparisons } from '@/model/reports/Comparisons';
import { compareLongDecimals, isLongDecimal } from './longDecimals';
import { plainText, singleValue } from './readValue';

/** A missing value is not a number, while null and the empty text read as 0. */
export function toNumber(value: unknown): number {
  if (typeof value === 'number') return value;
  const single = singleValue(value);
  return typeof single === 'object' && single !== null ? NaN : Number(single);
}

/** The number as the platform writes it, the empty text when there is none. */
export function numberText(value: unknown): string {
  if (typeof value === 'number') return Number.isNaN(value) ? '' : String(value);
  const single = singleValue(value);
  const isNumber = typeof single === 'number' || typeof single === 'string';
  return isNumber && !Number.isNaN(Number(single)) ? plainText(single).trim() : '';
}

/** Asked for every record that is filtered or sorted: writing each number out would cost the most there. */
export function isNumberMissing(value: unknown): boolean {
  return typeof value === 'number' ? Number.isNaN(value) : numberText(value) === '';
}

/** Records without a number take the given key; it says whether they stand first or last. */
export function numberSortKey<T>(value: unknown, emptyKey: T): number | T {
  return isNumberMissing(value) ? emptyKey : toNumber(value);
}

/** "-" keeps the key from reading as a whole number, which would jump to the front of an object. */
export function numberGroupKey(value: unknown): string {
  const text = numberText(value);
  return text === '' ? '' : `-${text}`;
}

/** The comparisons of all types that are compared as numbers. */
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

/** As `matchesNumber` where a missing value, which reads as 0, is not less than anything. */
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

/** As `matchesOptionalNumber` for values stored as texts, whose last digits a number may not hold. */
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
 * For the types whose value is stored as a number, 0 included. A number that arrives as a text is
 * ordered as one but equals nothing.
 */
export function matchesStoredNumber(comparison: Comparisons, value: unknown, wanted: unknown): boolean {
  const stored = singleValue(value);
  const isEquality = comparison === Comparisons.is_equal_to || comparison === Comparisons.is_not_equal_to;
  const subject = isEquality && typeof stored !== 'number' ? NaN : toNumber(stored);
  return matchesNumber(comparison, subject, toNumber(wanted), typeof stored !== 'number');
}
