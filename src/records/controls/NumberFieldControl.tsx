import { formatNumber } from '@/fields/decimals';
import type { FieldControlProps } from './FieldControlProps';
import { NumericControl } from './parts/NumericControl';

export function NumberFieldControl(props: FieldControlProps) {
  return <NumericControl {...props} format={formatNumber} />;
}
