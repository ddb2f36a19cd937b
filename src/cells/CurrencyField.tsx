/*
 * Formats an amount with the sign of the field's currency and shows it in the common frame. The
 * frame counts as empty when the formatter returns no text.
 */
import { observer } from 'mobx-react-lite';
import { formatAmount } from '@/fields/decimals';
import { getSetting } from '@/model/fields/missingSettings';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { SmallNumberFormat } from './parts/numberFormats';
import { useCurrencies } from './parts/useCurrencies';

export const CurrencyField = observer(function CurrencyField({
  fieldValue,
  params,
  ...views
}: FieldCellProps) {
  // The sign is optional: for a currency that the list does not know it is undefined, and 7 is
  // shown as plain "7".
  const text = formatAmount(
    fieldValue,
    params,
    useCurrencies(getSetting('currencyfield', params, 'currency'))?.sign,
  );
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallNumberFormat>{text}</SmallNumberFormat>
    </CellFrame>
  );
});
