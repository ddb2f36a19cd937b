import type { ApplicationModel } from '../solutions/ApplicationModel';
import type { StructureLayout } from '../solutions/StructureLayout';
import type { FieldModel } from './FieldModel';

export function getStoreStructureWithNewField(
  application: ApplicationModel,
  field: FieldModel,
): FieldModel[] {
  return [...application.structure, field];
}

/** Adds the field to the end of the form layout, unless a pushed change has already added it. */
export function getStructureLayout(
  { structure_layout }: ApplicationModel,
  { slug }: FieldModel,
): StructureLayout {
  const { fifty_fifty, single_column } = structure_layout;
  const rows = fifty_fifty.rows.some((row) => row.includes(slug))
    ? fifty_fifty.rows
    : [...fifty_fifty.rows, [slug, '']];
  const singleRows = single_column.rows.includes(slug) ? single_column.rows : [...single_column.rows, slug];
  return {
    ...structure_layout,
    fifty_fifty: { ...fifty_fifty, rows },
    single_column: { ...single_column, rows: singleRows },
  };
}
