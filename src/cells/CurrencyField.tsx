import { observer } from 'mobx-react-lite';
import { numberText } from '@/fields/numberComparisons';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { formatDecimal } from './parts/formatDecimal';
import { SmallNumberFormat } from './parts/numberFormats';
import { useCurrencies } from './parts/useCurrencies';

export const CurrencyField = observer(function CurrencyField({
  fieldValue,
  params,
  ...views
}: FieldCellProps) {
  const currency = useCurrencies(params?.currency || 'USD');
  const precision = params?.precision ?? 0;
  const shownDecimals = numberText(params?.display_format);
  const text = formatDecimal(formatDecimal(fieldValue, { decimals: precision }), {
    decimals: shownDecimals ? Number(shownDecimals) : precision,
    hasSeparator: true,
    prefix: currency?.sign,
  });
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallNumberFormat>{text}</SmallNumberFormat>
    </CellFrame>
  );
});
