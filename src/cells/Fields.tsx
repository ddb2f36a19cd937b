/*
 * Looks up the cell component for a type and hands it the remaining props. A missing type, or one
 * without an entry, gives the "not supported" cell. Because of memo, an unchanged set of props
 * does not render again, so props should keep their identity.
 */
import { memo } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import type { FieldCellProps } from './FieldCellProps';
import { fields } from './fieldCells';
import { NotSupported } from './parts/NotSupported';

/** The read-only cell of a field's type. */
export const Fields = memo(function Fields({ type, ...props }: FieldCellProps & { type?: FieldType }) {
  const Cell = type && fields[type];
  return Cell ? <Cell {...props} /> : <NotSupported />;
});
