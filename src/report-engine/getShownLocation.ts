import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';

/** The location of a map that has no setting for it: the first one among the visible fields, else the table's first. */
export function getShownLocation(
  structure: readonly FieldModel[],
  visibleFields: readonly string[] = [],
): string | undefined {
  const locations = structure
    .filter((field) => field.field_type === FieldType.addressfield)
    .map(({ slug }) => slug);
  return visibleFields.find((slug) => locations.includes(slug)) ?? locations[0];
}
