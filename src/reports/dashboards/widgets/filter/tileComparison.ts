import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Comparisons } from '@/model/reports/Comparisons';

const exclusions: readonly string[] = [Comparisons.is_not, Comparisons.is_none_of, Comparisons.has_none_of];
const inclusions: readonly string[] = [Comparisons.is, Comparisons.is_any_of, Comparisons.has_any_of];

/** Whether a tile leaves out what is chosen in it. */
export const isExclusion = (comparison: string) => exclusions.includes(comparison);

/**
 * How a tile compares a field with the list of what is chosen. Its author may have stored the comparison with a single
 * choice, such as "is": with a list, that would match every record or none.
 */
export function getTileComparison(comparison: string, { field_type: type }: FieldModel): Comparisons {
  const { isList } = traitsOf(type);
  // The tile of a yes/no field has a single value.
  if (type === FieldType.yesnofield) return comparison as Comparisons;
  if (isExclusion(comparison)) return isList ? Comparisons.has_none_of : Comparisons.is_none_of;
  if (inclusions.includes(comparison)) return isList ? Comparisons.has_any_of : Comparisons.is_any_of;
  return comparison as Comparisons;
}
