import { Comparisons } from '@/model/reports/Comparisons';
import { includeEqualLowerCase, includeEquivalent } from '@/utils/includeEquivalent';

/** The checks of a field type; the negated comparisons are derived from them. */
interface TextTest {
  /** Omitted by types that do not support "is empty". */
  isEmpty?: boolean;
  is: () => boolean;
  contains: () => boolean;
}

/** Comparisons of types that are compared as text. */
export function matchesText(comparison: Comparisons, { isEmpty, is, contains }: TextTest): boolean {
  switch (comparison) {
    case Comparisons.is_empty:
      return isEmpty ?? true;
    case Comparisons.is_not_empty:
      return !isEmpty;
    case Comparisons.is:
      return is();
    case Comparisons.is_not:
      return !is();
    case Comparisons.is_contains:
      return contains();
    case Comparisons.is_not_contains:
      return !contains();
    default:
      return true;
  }
}

/** For types that only support "is empty" and "is not empty". */
export function matchesEmptiness(comparison: Comparisons, isEmpty: boolean): boolean {
  if (comparison === Comparisons.is_empty) return isEmpty;
  return comparison !== Comparisons.is_not_empty || !isEmpty;
}

/** For types with one text that is stored in another way than cells show it: members know the one or the other. */
export function matchesEitherText(
  comparison: Comparisons,
  texts: readonly [stored: string, shown: string],
  wanted: unknown,
): boolean {
  return matchesText(comparison, {
    isEmpty: texts.every((text) => !text),
    is: () => texts.some((text) => text !== '' && includeEqualLowerCase(text, wanted)),
    contains: () => texts.some((text) => includeEquivalent(text, wanted)),
  });
}

/** Like `matchesText`, for types with a single text, ignoring case. Undefined is treated as an empty string. */
export function matchesOneText(
  comparison: Comparisons,
  text: string | undefined,
  wanted: unknown,
  isEmpty = !text,
): boolean {
  return matchesText(comparison, {
    isEmpty,
    is: () => includeEqualLowerCase(text, wanted),
    contains: () => includeEquivalent(text ?? '', wanted),
  });
}
