import type { Field } from '../data/types.ts';

/**
 * The field whose type and settings a value has: for a lookup, rollup or formula, the one from which it comes in the
 * end. A sum of ratings can be above their scale.
 */
export function resultField(field: Field): Field {
  const target = field.params.target_field_structure as Field | undefined;
  if (!target) return field;
  const result = resultField(target);
  if (field.field_type !== 'rollupfield') return result;
  return { ...result, params: { ...result.params, scale: undefined } };
}
