/*
 * Finds the text that a card shows for a comparison. The table must have a key for each member of
 * Comparisons, so the type check fails when one is added there but not here. The keys are written
 * out because they do not follow one pattern: "is_empty" keeps its underscore, "is_not_empty" gets
 * hyphens, and "contains" becomes "is-contains". The label function combines this table with the
 * options that the registry gives for the field.
 */
import { ownText } from '@/i18n/writing';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import type { Comparisons } from '@/model/reports/Comparisons';
import { getComparisonOptions } from '@/model/reports/getComparisonOptions';

/** The translation keys of the comparisons; the platform names others, in English. */
export const TRANSLATED_COMPARISONS: Readonly<Record<Comparisons, string>> = {
  is: 'filter.comparisons.is',
  is_not: 'filter.comparisons.is-not',
  is_empty: 'filter.comparisons.is_empty',
  is_not_empty: 'filter.comparisons.is-not-empty',
  contains: 'filter.comparisons.is-contains',
  not_contains: 'filter.comparisons.is-not-contains',
  is_equal_to: 'filter.comparisons.is-equal-to',
  is_not_equal_to: 'filter.comparisons.is-not-equal-to',
  is_greater_than: 'filter.comparisons.is-greater-than',
  is_less_than: 'filter.comparisons.is-less-than',
  is_equal_or_greater_than: 'filter.comparisons.is-equal-or-greater-than',
  is_equal_or_less_than: 'filter.comparisons.is-equal-or-less-than',
  is_any_of: 'filter.comparisons.is-any-of',
  is_none_of: 'filter.comparisons.is-none-of',
  is_exactly: 'filter.comparisons.is-exactly',
  has_all_of: 'filter.comparisons.has-all-of',
  has_any_of: 'filter.comparisons.has-any-of',
  has_none_of: 'filter.comparisons.has-none-of',
  is_within: 'filter.comparisons.is-within',
  is_not_within: 'filter.comparisons.is-not-within',
  is_before: 'filter.comparisons.is-before',
  is_after: 'filter.comparisons.is-after',
  is_on_or_before: 'filter.comparisons.is-on-or-before',
  is_on_or_after: 'filter.comparisons.is-on-or-after',
  file_name_contains: 'filter.comparisons.file-name-contains',
  file_type_is: 'filter.comparisons.file-type-is',
  is_overdue: 'filter.comparisons.is-overdue',
  is_not_overdue: 'filter.comparisons.is-not-overdue',
  all_items_resolved: 'filter.comparisons.all-items-resolved',
  not_all_items_resolved: 'filter.comparisons.not-all-items-resolved',
  percent_complete_less_than: 'filter.comparisons.percent-complete-less-than',
  percent_complete_greater_than: 'filter.comparisons.percent-complete-greater-than',
  is_completed: 'filter.comparisons.is-completed',
  is_not_completed: 'filter.comparisons.is-not-completed',
};

/** The name of a comparison on the cards: in English as the platform names it. */
export function getComparisonLabel(
  field: FieldModel | undefined,
  comparison: Comparisons,
  registry: FieldsRegistry,
): string {
  // The options depend on the field, so the same comparison can have another label on another
  // field. There may be no match, for instance when a stored comparison is not among the options
  // of the field.
  const option = getComparisonOptions(field, registry).find(({ value }) => value === comparison);
  // Without an option the English text is made from the value itself: "is_not_empty" becomes "is
  // not empty". The translation key is passed along in either case.
  return ownText(option?.label ?? comparison.replaceAll('_', ' '), TRANSLATED_COMPARISONS[comparison]);
}
