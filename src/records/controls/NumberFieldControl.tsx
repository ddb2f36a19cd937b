import type { FieldControlProps } from './FieldControlProps';
import { NumericControl } from './parts/NumericControl';

export function NumberFieldControl(props: FieldControlProps) {
  return <NumericControl {...props} separator={props.field.params.separator} />;
}
