import type { FieldModel } from '@/model/fields/FieldModel';
import { getFormattedDecimalValue } from './getFormattedDecimalValue';
import { numberText } from './numberComparisons';

/** A number as the field's settings want it written. */
export function formatNumber(field: FieldModel, value: unknown): string {
  return getFormattedDecimalValue(numberText(value), {
    decimalScale: field.params?.precision,
    thousandSeparator: field.params?.separator,
  });
}
