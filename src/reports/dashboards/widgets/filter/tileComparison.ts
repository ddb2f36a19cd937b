import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Comparisons } from '@/model/reports/Comparisons';
import type { FilterPreset } from './FilterFieldProps';

const exclusions: readonly string[] = [Comparisons.is_not, Comparisons.is_none_of, Comparisons.has_none_of];
/** Comparisons of lists that need everything that is chosen, not any of it. */
const strictComparisons: readonly string[] = [Comparisons.has_all_of, Comparisons.is_exactly];

/** Whether a tile leaves out what is chosen in it. */
export const isExclusion = (comparison: string) => exclusions.includes(comparison);

/**
 * How a tile compares a field with the list of what is chosen, as it says itself: "Is" or "Is not". Its author may have
 * stored a comparison for a single choice or another field type: that would match every record or none.
 */
export function getTileComparison(comparison: string, { field_type: type }: FieldModel): Comparisons {
  // These have no other: for "Is not", `FilterWidgetYesNoField` inverts the value.
  if (type === FieldType.yesnofield) return Comparisons.is;
  const { isList } = traitsOf(type);
  if (isExclusion(comparison)) return isList ? Comparisons.has_none_of : Comparisons.is_none_of;
  if (isList && strictComparisons.includes(comparison)) return comparison as Comparisons;
  return isList ? Comparisons.has_any_of : Comparisons.is_any_of;
}

/** The tiles that show what is chosen for a field with a comparison: an author can set up several of them. */
export function findTiles(
  presets: readonly FilterPreset[],
  field: FieldModel,
  comparison: string,
): FilterPreset[] {
  return presets.filter(
    (preset) => preset.field === field.slug && getTileComparison(preset.comparison, field) === comparison,
  );
}
