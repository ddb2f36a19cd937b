import type { FieldModel } from '../fields/FieldModel';
import type { FieldsRegistry } from '../fields/FieldsRegistryEntry';
import { getNestedFieldType } from '../fields/nestedFields';

/**
 * The comparisons that the platform offers for the field, or for the field that a lookup or formula shows. A type that
 * the platform does not list, such as a part of an address, has those of a text.
 */
export function getComparisonOptions(field: FieldModel | undefined, registry: FieldsRegistry) {
  if (!field) return [];
  return (registry[getNestedFieldType(field)] ?? registry.textfield)?.comparisons_options ?? [];
}
