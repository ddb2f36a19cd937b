import { memberOf } from '@/fields/readValue';
import { extractNestedSlug, extractParentSlug, isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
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

/** The subset that the filter of a linked-record field supports. */
export const comparisons: readonly Comparisons[] = [
  Comparisons.is_empty,
  Comparisons.is_not_empty,
  Comparisons.is_overdue,
  Comparisons.is_not_overdue,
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

/** Whether a date range still lacks one of its ends. */
function checkDateModeFieldIsEmpty(dateMode: unknown, lower: unknown, upper: unknown): boolean {
  return dateMode === 'date_range' && (!lower || !upper);
}

export function isDateRangeFilterEmpty({ value }: WithValue): boolean {
  const range = memberOf(value, 'date_mode_value');
  return checkDateModeFieldIsEmpty(
    memberOf(value, 'date_mode'),
    memberOf(range, 'lower'),
    memberOf(range, 'upper'),
  );
}

export function checkFilterFieldValue({ comparison }: { readonly comparison: Comparisons }): boolean {
  return !HIDDEN_INPUT_COMPARISONS.includes(comparison);
}
