import { formatNumber } from '@/fields/decimals';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { SmallNumberFormat } from './parts/numberFormats';

export function NumberField({ fieldValue, params, ...views }: FieldCellProps) {
  const text = formatNumber(fieldValue, params);
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallNumberFormat>{text}</SmallNumberFormat>
    </CellFrame>
  );
}
