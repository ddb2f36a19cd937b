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
  const { sortLabels } = traitsOf(fieldType);
  const direction = value === SortDirection.asc ? 'asc' : 'desc';
  return sortLabels ? t(`sort.sort-labels.${direction}-${sortLabels}`) : label;
}
