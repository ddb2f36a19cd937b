import type { Field } from '../data/types.ts';
import { fieldTypes } from './registry.ts';
import { resultField } from './resultField.ts';

/** Whether sums and averages over the field make sense. It can have become a text since a rollup was made. */
export function holdsNumbers(field: Field): boolean {
  return fieldTypes[resultField(field).field_type]?.kind === 'number';
}
