import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { DateModes } from '@/model/fields/DateModes';
import { extractNestedSlug, extractParentSlug, isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { Comparisons } from '@/model/reports/Comparisons';
import { isEmpty } from '@/utils/isEmpty';

type WithValue = { readonly value: unknown };

/** The comparisons that need no value, so their input is hidden. */
export const HIDDEN_INPUT_COMPARISONS: readonly Comparisons[] = [
  Comparisons.is_empty,
  Comparisons.is_not_empty,
  Comparisons.is_overdue,
  Comparisons.is_not_overdue,
  Comparisons.all_items_resolved,
  Comparisons.not_all_items_resolved,
  Comparisons.is_completed,
  Comparisons.is_not_completed,
];

/** The type of a field or of a nested field; text for a deleted field. */
export function getFieldTypeBySlug(structure: readonly FieldModel[], slug: string): FieldType {
  const field = structure.find((candidate) => candidate.slug === extractParentSlug(slug));
  if (!field) return FieldType.textfield;
  if (!isNestedFieldBySlug(slug)) return field.field_type;
  const nestedSlug = extractNestedSlug(slug);
  return field.params?.nested?.find((part) => part.slug === nestedSlug)?.field_type ?? field.field_type;
}

/** 0 and false are valid filter values. */
function checkFilterValueType(value: unknown): boolean {
  const isPlainValue = typeof value === 'number' || typeof value === 'boolean' || value instanceof Date;
  return !isPlainValue && isEmpty(value);
}

export function isFilterValueEmpty({ value }: WithValue): boolean {
  return checkFilterValueType(value);
}

/** Whether a date condition still lacks an end of its range, or its number of days. */
export function isDateRangeFilterEmpty({ value }: WithValue): boolean {
  const details = memberOf(value, 'date_mode_value');
  switch (memberOf(value, 'date_mode')) {
    case DateModes.date_range:
      return !memberOf(details, 'lower') || !memberOf(details, 'upper');
    case DateModes.next_number_of_days:
    case DateModes.past_number_of_days:
      return checkFilterValueType(details) || Number.isNaN(toNumber(details));
    default:
      return false;
  }
}

export function checkFilterFieldValue({ comparison }: { readonly comparison: Comparisons }): boolean {
  return !HIDDEN_INPUT_COMPARISONS.includes(comparison);
}

/** Whether a condition still lacks its value. It is left out then, as if it were not there. */
export function isUnfinished(
  condition: WithValue & { readonly comparison: Comparisons },
  field?: FieldModel,
): boolean {
  if (!checkFilterFieldValue(condition)) return false;
  const type = field && defineTargetFieldType(field);
  const isUnreadable = traitsOf(type).isComparedWithNumber && Number.isNaN(toNumber(condition.value));
  return isUnreadable || isFilterValueEmpty(condition) || isDateRangeFilterEmpty(condition);
}
