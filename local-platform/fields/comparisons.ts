/**
 * Lists which comparisons belong to each kind of field and turns them into options to choose from.
 * A comparison is an id such as 'has_any_of'; the labels give its wording, and the lists by kind
 * pick and order the ids. comparisonOptions joins the two, so a new comparison needs an entry in
 * both.
 */
const labels: { [comparison: string]: string } = {
  is: 'is',
  is_not: 'is not',
  is_empty: 'is empty',
  is_not_empty: 'is not empty',
  contains: 'contains',
  not_contains: 'does not contain',
  is_equal_to: 'is equal to',
  is_not_equal_to: 'is not equal to',
  is_greater_than: 'is greater than',
  is_less_than: 'is less than',
  is_equal_or_greater_than: 'is equal to or greater than',
  is_equal_or_less_than: 'is equal to or less than',
  is_any_of: 'is any of',
  is_none_of: 'is none of',
  is_exactly: 'is exactly',
  has_all_of: 'has all of',
  has_any_of: 'has any of',
  has_none_of: 'has none of',
  is_before: 'is before',
  is_after: 'is after',
  is_on_or_before: 'is on or before',
  is_on_or_after: 'is on or after',
  file_name_contains: 'file name contains',
  file_type_is: 'file type is',
  is_overdue: 'is overdue',
  is_not_overdue: 'is not overdue',
  is_completed: 'is completed',
  is_not_completed: 'is not completed',
  all_items_resolved: 'all items resolved',
  not_all_items_resolved: 'not all items resolved',
  percent_complete_greater_than: 'percent complete is greater than',
  percent_complete_less_than: 'percent complete is less than',
};

/**
 * Spread as a copy into many of the lists, but used directly as the one for presence, so changing
 * this array in place would change that kind too.
 */
const emptiness = ['is_empty', 'is_not_empty'];
const days = ['is', 'is_not', 'is_before', 'is_on_or_before', 'is_after', 'is_on_or_after'];

const comparisonsByKind = {
  text: ['contains', 'not_contains', 'is', 'is_not', ...emptiness],
  number: [
    'is_equal_to',
    'is_not_equal_to',
    'is_greater_than',
    'is_less_than',
    'is_equal_or_greater_than',
    'is_equal_or_less_than',
    ...emptiness,
  ],
  choice: ['is', 'is_not', 'is_any_of', 'is_none_of', ...emptiness],
  status: ['is', 'is_not', 'is_any_of', 'is_none_of', 'is_completed', 'is_not_completed', ...emptiness],
  list: ['has_any_of', 'has_all_of', 'is_exactly', 'has_none_of', ...emptiness],
  people: ['has_any_of', 'has_all_of', 'is_exactly', 'has_none_of', 'contains', 'not_contains', ...emptiness],
  date: [...days, ...emptiness],
  dueDate: ['is_overdue', 'is_not_overdue', ...days, ...emptiness],
  /** When and by whom: "contains" looks for the member's name. */
  stamp: [...days, 'contains', ...emptiness],
  yesNo: ['is'],
  checklist: [
    'all_items_resolved',
    'not_all_items_resolved',
    'percent_complete_greater_than',
    'percent_complete_less_than',
    ...emptiness,
  ],
  file: ['file_name_contains', 'file_type_is', ...emptiness],
  presence: emptiness,
  none: [] as string[],
};

export type ComparisonKind = keyof typeof comparisonsByKind;

/**
 * Options keep the order of the list: 'presence' gives 'is empty', then 'is not empty', and 'none'
 * gives an empty list. An id without a label is shown as it stands, so the type checker does not
 * report a missing entry in labels.
 */
export function comparisonOptions(kind: ComparisonKind) {
  return comparisonsByKind[kind].map((value) => ({ label: labels[value] ?? value, value }));
}
