import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import type { FieldCellProps } from '../FieldCellProps';
import { NotSupported } from './NotSupported';

type Cells = { readonly [type in FieldType]?: ComponentType<FieldCellProps> };

const register: { cells: Cells } = { cells: {} };

/** The register hands itself in here when it loads: cells that show another type's value cannot import it. */
export function provideCells(cells: Cells): void {
  register.cells = cells;
}

/** `Fields` for the cells that stand in the register themselves. */
export function TargetCell({ type, ...props }: FieldCellProps & { type: FieldType }) {
  const Cell = register.cells[type];
  return Cell ? <Cell {...props} /> : <NotSupported />;
}
