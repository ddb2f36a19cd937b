import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { formatDecimal } from './parts/formatDecimal';
import { SmallNumberFormat } from './parts/numberFormats';

export function NumberField({ fieldValue, params, ...views }: FieldCellProps) {
  const text = formatDecimal(fieldValue, {
    decimals: params?.precision,
    hasSeparator: params?.separator,
    prefix: params?.prefix,
    suffix: params?.suffix,
  });
  // Reports group 0 with the records that have no number.
  const isEmpty = !text || (Number(fieldValue) === 0 && Boolean(views.EmptyViewComponent));
  return (
    <CellFrame {...views} isEmpty={isEmpty}>
      <SmallNumberFormat>{text}</SmallNumberFormat>
    </CellFrame>
  );
}
