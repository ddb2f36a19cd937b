import { formatNumber } from '@/fields/decimals';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { SmallNumberFormat } from './parts/numberFormats';

export function NumberField({ fieldValue, params, ...views }: FieldCellProps) {
  const text = formatNumber(fieldValue, params);
  // In group titles, 0 is shown as empty: reports put it in the same group as records without a number.
  const isEmpty = !text || (Number(fieldValue) === 0 && Boolean(views.EmptyViewComponent));
  return (
    <CellFrame {...views} isEmpty={isEmpty}>
      <SmallNumberFormat>{text}</SmallNumberFormat>
    </CellFrame>
  );
}
