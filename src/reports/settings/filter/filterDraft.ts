import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import {
  getFieldsWithNestedFieldsDictionary,
  prepareFilterFieldsStructure,
} from '@/model/reports/filterFields';
import { formatFilterToApiView, generateNewFilter, getFilterDefaultValue } from '@/model/reports/filterForm';
import { checkIsGroupedCondition, type FilterGroupModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';

// The filter editor works on a copy of the filter, in which every condition and group has an id.

/** The fields that conditions can use. */
export function getConditionFields(structure: readonly FieldModel[]) {
  const shown = structure.filter((field) => !field.params?.hidden);
  const choices = prepareFilterFieldsStructure(shown);
  const dictionary = getFieldsWithNestedFieldsDictionary(choices);
  // Only the two dates of a date range are offered, but a stored condition can be on the range itself.
  for (const field of shown) dictionary[field.slug] ??= field;
  return { choices, dictionary };
}

/** The filter as the editor opens it: without conditions on hidden fields, but with at least one condition. */
export function openFilter(
  structure: readonly FieldModel[],
  filter: FilterGroupModel | undefined,
  registry: FieldsRegistry,
): FilterGroupModel {
  const operator = filter?.operator ?? Operator.And;
  const shown = structure.filter((field) => !field.params?.hidden);
  // Field types that an opener may have added are removed: they can be wrong for parts of a field.
  const conditions = getFilterDefaultValue(shown, formatFilterToApiView(filter?.conditions ?? []));
  const [first] = conditions;
  const isDefault = conditions.length === 1 && first && !checkIsGroupedCondition(first) && !first.field_type;
  if (!isDefault || shown.some(({ slug }) => slug === first.field)) return { operator, conditions };
  const condition = generateNewFilter(getConditionFields(structure).dictionary, registry);
  return { operator, conditions: condition ? [condition] : [] };
}

/** The edited filter in its stored form. */
export function closeFilter({ operator, conditions }: FilterGroupModel): FilterGroupModel {
  return { operator, conditions: formatFilterToApiView(conditions) };
}
