import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import type { FieldCellProps } from '../FieldCellProps';
import { NotSupported } from './NotSupported';

type Cells = { readonly [type in FieldType]?: ComponentType<FieldCellProps> };

const register: { cells: Cells } = { cells: {} };

/**
 * Called by the register when it loads, to avoid a circular import: cells that show another type's value
 * cannot import the register.
 */
export function provideCells(cells: Cells): void {
  register.cells = cells;
}

/** `Fields` for use inside of cells, which cannot import it. */
export function TargetCell({ type, ...props }: FieldCellProps & { type: FieldType }) {
  const Cell = register.cells[type];
  return Cell ? <Cell {...props} /> : <NotSupported />;
}
