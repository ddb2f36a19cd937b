import { observer } from 'mobx-react-lite';
import { useCurrencies } from '@/cells/parts/useCurrencies';
import type { FieldControlProps } from './FieldControlProps';
import { NumericControl } from './parts/NumericControl';

export const CurrencyFieldControl = observer(function CurrencyFieldControl(props: FieldControlProps) {
  return <NumericControl {...props} prefix={useCurrencies(props.field.params.currency || 'USD')?.sign} />;
});
