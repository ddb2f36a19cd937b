import type { Field } from '../data/types.ts';

/** The texts around the field's values, none while its switch is off. Number fields have them also without the switch. */
export function labelsOf({ field_type, params }: Pick<Field, 'field_type' | 'params'>) {
  const hasLabels = params.include_labels ?? field_type === 'numberfield';
  const textOf = (label: unknown) => (hasLabels && typeof label === 'string' ? label : '');
  return { prefix: textOf(params.prefix), suffix: textOf(params.suffix) };
}
