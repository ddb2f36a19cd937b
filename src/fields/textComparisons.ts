import { Comparisons } from '@/model/reports/Comparisons';
import { includeEqualLowerCase, includeEquivalent } from '@/utils/includeEquivalent';

/** What a type means by each question; the opposite questions follow from it. */
interface TextTest {
  /** Left out by a type that does not test for empty values. */
  isEmpty?: boolean;
  is: () => boolean;
  contains: () => boolean;
}

/** The comparisons of all types that are compared as text. */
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

/** For the types that can only be asked whether they hold anything. */
export function matchesEmptiness(comparison: Comparisons, isEmpty: boolean): boolean {
  if (comparison === Comparisons.is_empty) return isEmpty;
  return comparison !== Comparisons.is_not_empty || !isEmpty;
}

/** As `matchesText` for a type with one text, ignoring case. A missing text is the same as none. */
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
