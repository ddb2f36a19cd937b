/*
 * Shows a count with its optional label, prefix and suffix in the small counter. A value without
 * text becomes '0' and the frame is told that it is not empty, so the empty view is not handed on
 * and a count of nothing still reads as a number. Without a target application in the params the
 * counter is told that the field is unlinked.
 */
import { plainText } from '@/fields/readValue';
import { getSetting } from '@/model/fields/missingSettings';
import type { FieldCellProps } from './FieldCellProps';
import { BoardMargin } from './parts/BoardMargin';
import { CellFrame } from './parts/CellFrame';
import { Counter } from './parts/Counter';

export function CountField({ fieldValue, params, ...views }: FieldCellProps) {
  return (
    <CellFrame GroupViewComponent={views.GroupViewComponent} isEmpty={false}>
      <BoardMargin height={6}>
        <Counter
          littleSize
          count={plainText(fieldValue) || '0'}
          color={getSetting('countfield', params, 'color')}
          isIncludeLabels={params?.include_labels}
          prefix={params?.prefix}
          suffix={params?.suffix}
          isUnlinkedField={!params?.target_application}
        />
      </BoardMargin>
    </CellFrame>
  );
}
