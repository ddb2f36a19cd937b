import type { ApplicationModel } from '../solutions/ApplicationModel';
import type { StructureLayout } from '../solutions/StructureLayout';
import type { FieldModel } from './FieldModel';

export function getStoreStructureWithNewField(
  application: ApplicationModel,
  field: FieldModel,
): FieldModel[] {
  return [...application.structure, field];
}

/**
 * Adds the field to the form layout, unless a pushed change has already added it: below the field with `originSlug`, or
 * at the end.
 */
export function getStructureLayout(
  { structure_layout }: ApplicationModel,
  { slug }: FieldModel,
  originSlug?: string,
): StructureLayout {
  const { fifty_fifty, single_column } = structure_layout;
  const add = <Row>(rows: readonly Row[], row: Row, has: (row: Row, slug: string) => boolean): Row[] => {
    if (rows.some((held) => has(held, slug))) return [...rows];
    const origin = rows.findIndex((held) => originSlug !== undefined && has(held, originSlug));
    return rows.toSpliced(origin < 0 ? rows.length : origin + 1, 0, row);
  };
  const rows = add(fifty_fifty.rows, [slug, ''], (row, searched) => row.includes(searched));
  const singleRows = add(single_column.rows, slug, (row, searched) => row === searched);
  return {
    ...structure_layout,
    fifty_fifty: { ...fifty_fifty, rows },
    single_column: { ...single_column, rows: singleRows },
  };
}
