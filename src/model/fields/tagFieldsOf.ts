import type { FieldModel } from './FieldModel';
import { FieldType } from './FieldType';

/** The tags fields of a table, and those among the columns of its sub-items. */
export const tagFieldsOf = (fields: readonly FieldModel[]): FieldModel[] =>
  fields.flatMap((field) =>
    field.field_type === FieldType.tagsfield ? field : tagFieldsOf(field.params.structure ?? []),
  );
