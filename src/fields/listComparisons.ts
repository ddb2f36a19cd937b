/*
 * Decides whether a held value meets a condition, with one function for lists and one for a single
 * choice. Both are pure switches on the comparison, and one they do not handle lets the value
 * through.
 */
import { Comparisons } from '@/model/reports/Comparisons';
import { hasAllOf, hasAnyOf, isEqual } from '@/utils/lists';

/** Comparisons of types whose value is a list of ids or choices. */
export function matchesList(comparison: Comparisons, held: readonly unknown[], wanted: unknown): boolean {
  // Without a wanted list, the list comparisons run against an empty one instead of failing.
  const wantedItems: readonly unknown[] = Array.isArray(wanted) ? wanted : [];
  switch (comparison) {
    case Comparisons.is_empty:
      return held.length === 0;
    case Comparisons.is_not_empty:
      return held.length > 0;
    case Comparisons.has_all_of:
      return hasAllOf(held, wantedItems);
    case Comparisons.has_any_of:
      return hasAnyOf(held, wantedItems);
    case Comparisons.has_none_of:
      return !hasAnyOf(held, wantedItems);
    case Comparisons.is_exactly:
      return isEqual(held, wantedItems);
    default:
      return true;
  }
}

/** Comparisons of types with a single choice. */
export function matchesChoice(comparison: Comparisons, held: unknown, wanted: unknown): boolean {
  // Stays false when `wanted` is no list, so is_none_of then matches whatever is held.
  const isAnyOf = Array.isArray(wanted) && wanted.includes(held);
  switch (comparison) {
    case Comparisons.is:
      return held === wanted;
    case Comparisons.is_not:
      return held !== wanted;
    case Comparisons.is_empty:
      // Any falsy value counts as empty: null, undefined and '' alike.
      return !held;
    case Comparisons.is_not_empty:
      return Boolean(held);
    case Comparisons.is_any_of:
      return isAnyOf;
    case Comparisons.is_none_of:
      return !isAnyOf;
    default:
      return true;
  }
}
