import { oncePerList } from '@/fields/oncePerList';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';

/** The fields with every formula field replaced by what it shows; one that shows nothing is left out. */
const formulaReduceStructure = oncePerList((structure: readonly FieldModel[]): FieldModel[] =>
  structure.flatMap((field) =>
    field.field_type === FieldType.formulafield ? (field.params?.target_field_structure ?? []) : field,
  ),
);

const fieldsBySlug = oncePerList(
  (structure: readonly FieldModel[]) => new Map(structure.map((field) => [field.slug, field])),
);

/** The field of that slug, looking through formulas. */
export function getReducedField(structure: readonly FieldModel[], slug: string): FieldModel | undefined {
  return fieldsBySlug(formulaReduceStructure(structure)).get(slug);
}
