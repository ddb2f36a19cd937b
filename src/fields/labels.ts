import type { FieldModel } from '@/model/fields/FieldModel';
import { getMissingSetting } from '@/model/fields/missingSettings';

/** The texts around the field's values. They stay stored while their switch is off. */
export function getLabels(field: Pick<FieldModel, 'field_type' | 'params'> | undefined) {
  const { field_type: type, params } = field ?? {};
  const hasLabels = params?.include_labels ?? (type && getMissingSetting(type, 'include_labels') === true);
  return hasLabels
    ? { prefix: params?.prefix ?? '', suffix: params?.suffix ?? '' }
    : { prefix: '', suffix: '' };
}
