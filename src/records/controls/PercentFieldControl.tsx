import { formatPercent } from '@/fields/decimals';
import type { FieldControlProps } from './FieldControlProps';
import { NumericControl } from './parts/NumericControl';

export function PercentFieldControl(props: FieldControlProps) {
  return <NumericControl {...props} format={formatPercent} />;
}
