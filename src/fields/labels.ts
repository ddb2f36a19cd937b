import type { FieldModel } from '@/model/fields/FieldModel';
import { getMissingSettings } from '@/model/fields/missingSettings';

/** The texts around the field's values. They stay stored while their switch is off. */
export function getLabels(field: Pick<FieldModel, 'field_type' | 'params'> | undefined) {
  const { field_type: type, params } = field ?? {};
  const hasLabels = params?.include_labels ?? (type && getMissingSettings(type).include_labels);
  return hasLabels
    ? { prefix: params?.prefix ?? '', suffix: params?.suffix ?? '' }
    : { prefix: '', suffix: '' };
}
