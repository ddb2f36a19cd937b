import { ownText } from '@/i18n/writing';
import type { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { SortDirection } from '@/model/reports/SortDirection';

type SortOption = { label: string; value: SortDirection };

/** The name of a sort direction; the first letter, choice or state comes first when ascending. */
export function getSortParamLabel(
  fieldType: FieldType,
  { label, value }: SortOption,
  t: (key: string) => string,
): string {
  const { sortLabels, isDate, isAudit, order } = traitsOf(fieldType);
  const keyOf = (kind: string) => `sort.sort-labels.${value === SortDirection.asc ? 'asc' : 'desc'}-${kind}`;
  if (sortLabels) return t(keyOf(sortLabels));
  // The platform's names have another arrow than the texts of the app, which appear in the same list.
  const given = label.replace('➔', '→');
  if (isDate || isAudit) return ownText(given, keyOf('date'));
  return order === 'text' ? ownText(given, keyOf('symbol')) : given;
}
