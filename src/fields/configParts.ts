import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { FieldColors } from './FieldConfig';

export function iconColor(key: keyof typeof FieldType) {
  return (fieldColors: FieldColors): string => fieldColors[key]?.iconColor ?? '';
}

/** The initial value of most types in a new record: the default value in the field's settings. */
export function defaultValue(field: FieldModel): unknown {
  return field.params?.default_value;
}

/** Whether the application lacks a field of this type, which another type requires. */
export function disableField(application: ApplicationModel, fieldType: FieldType): boolean {
  return !application.structure.some((field) => field.field_type === fieldType);
}
