import { oncePerList } from '@/fields/oncePerList';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';

/** Replaces every formula field by its result field, and omits those without one. */
const formulaReduceStructure = oncePerList((structure: readonly FieldModel[]): FieldModel[] =>
  structure.flatMap((field) =>
    field.field_type === FieldType.formulafield ? (field.params?.target_field_structure ?? []) : field,
  ),
);

const fieldsBySlug = oncePerList(
  (structure: readonly FieldModel[]) => new Map(structure.map((field) => [field.slug, field])),
);

/** The field with that slug, or the result field if it is a formula. */
export function getReducedField(structure: readonly FieldModel[], slug: string): FieldModel | undefined {
  return fieldsBySlug(formulaReduceStructure(structure)).get(slug);
}
