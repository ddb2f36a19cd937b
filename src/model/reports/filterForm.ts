import { randomUUID } from '@/platform/randomUUID';
import { deepFreeze } from '@/utils/deepFreeze';
import { trimTyped } from '@/utils/typedTexts';
import { isNestedFieldBySlug } from '../fields/fieldAddress';
import type { FieldModel } from '../fields/FieldModel';
import type { FieldsRegistry } from '../fields/FieldsRegistryEntry';
import { FieldType } from '../fields/FieldType';
import { getNestedFieldType } from '../fields/nestedFields';
import { Comparisons } from './Comparisons';
import { findFieldByAddress } from './filterFields';
import {
  checkIsGroupedCondition,
  mapUniqueIds,
  type FilterConditionModel,
  type FilterItemModel,
} from './filterTree';

// While a filter is edited, its items have an id and its conditions have the type of their field.

/** The initial condition when the editor opens an empty filter. */
export const defaultFilter: FilterConditionModel = deepFreeze({
  comparison: Comparisons.is,
  field: 'title',
  value: '',
});

/** The open sheet of the condition that is being edited. */
export const FilterActionModal = {
  field: 'field',
  comparisons: 'comparisons',
  none: '',
} as const;

export type FilterActionModal = (typeof FilterActionModal)[keyof typeof FilterActionModal];

export interface FilterActionModalData {
  type: FilterActionModal;
  filterItem: FilterConditionModel;
}

export const defaultActionModalData: FilterActionModalData = deepFreeze({
  type: FilterActionModal.none,
  filterItem: defaultFilter,
});

function addNestedFieldType(address: string, structure: readonly FieldModel[]): FieldType | undefined {
  return findFieldByAddress(address, structure)?.field_type;
}

/** Adds the field types, and removes conditions whose field no longer exists. */
function addFieldTypeToFilterData(
  structure: readonly FieldModel[],
  items: readonly FilterItemModel[],
): FilterItemModel[] {
  return items.flatMap((item): FilterItemModel[] => {
    if ('field_type' in item) return [item];
    if (checkIsGroupedCondition(item)) {
      const { operator, conditions } = item;
      return [{ is_group: true, operator, conditions: addFieldTypeToFilterData(structure, conditions) }];
    }
    const fieldType = isNestedFieldBySlug(item.field)
      ? addNestedFieldType(item.field, structure)
      : structure.find((field) => field.slug === item.field)?.field_type;
    return fieldType ? [{ ...item, field_type: fieldType }] : [];
  });
}

function getDefaultDataIfEmpty(items: FilterItemModel[]): FilterItemModel[] {
  return items.length > 0 ? items : [defaultFilter];
}

/** Converts a stored filter for editing. */
export function getFilterDefaultValue(
  structure: readonly FieldModel[],
  items: readonly FilterItemModel[],
): FilterItemModel[] {
  return mapUniqueIds(getDefaultDataIfEmpty(addFieldTypeToFilterData(structure, items)));
}

/** The blank that phone keyboards add would match nothing, for everybody. */
export function trimCondition(condition: FilterConditionModel): FilterConditionModel {
  const { value } = condition;
  return typeof value === 'string' ? { ...condition, value: trimTyped(value) } : condition;
}

/** Converts an edited filter for storing. */
export function formatFilterToApiView(items: readonly FilterItemModel[]): FilterItemModel[] {
  return items.map((item) => {
    if (checkIsGroupedCondition(item)) {
      const { id: _id, ...group } = item;
      return { ...group, conditions: formatFilterToApiView(item.conditions) };
    }
    const { id: _id, field_type: _fieldType, ...condition } = item;
    return trimCondition(condition);
  });
}

function getFirstComparison(fieldType: FieldType, registry: FieldsRegistry): Comparisons {
  return registry[fieldType]?.comparisons_options?.[0]?.value ?? Comparisons.is;
}

/** The initial comparison of a condition after its field was chosen. */
export function getComparison(field: FieldModel, registry: FieldsRegistry): Comparisons {
  return getFirstComparison(getNestedFieldType(field), registry);
}

/** Returns undefined when the application has no field that can be filtered. */
export function generateNewFilter(
  dictionary: Record<string, FieldModel>,
  registry: FieldsRegistry,
): FilterConditionModel | undefined {
  const fields = Object.values(dictionary);
  const field = fields.find((item) => item.field_type === FieldType.recordtitlefield) ?? fields[0];
  if (!field) return undefined;
  return {
    comparison: getFirstComparison(field.field_type, registry),
    field: field.slug,
    field_type: field.field_type,
    value: null,
    id: randomUUID(),
  };
}
