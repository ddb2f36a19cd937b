/*
 * Adds the currency's sign to the shared numeric control, which receives all props unchanged and
 * calls the formatter given here.
 */
import { observer } from 'mobx-react-lite';
import { useCurrencies } from '@/cells/parts/useCurrencies';
import { formatAmount } from '@/fields/decimals';
import { getSetting } from '@/model/fields/missingSettings';
import type { FieldControlProps } from './FieldControlProps';
import { NumericControl } from './parts/NumericControl';

export const CurrencyFieldControl = observer(function CurrencyFieldControl(props: FieldControlProps) {
  // The sign is undefined while no currency is found, and the amount is then formatted without one
  // being passed.
  const sign = useCurrencies(getSetting('currencyfield', props.field.params, 'currency'))?.sign;
  return <NumericControl {...props} format={(value, params) => formatAmount(value, params, sign)} />;
});
