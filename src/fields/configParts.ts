import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { FieldColors } from './FieldConfig';

export function iconColor(key: keyof typeof FieldType) {
  return (fieldColors: FieldColors): string => fieldColors[key]?.iconColor ?? '';
}

/** The template of most types: what the field's settings hold. */
export function defaultValue(field: FieldModel): unknown {
  return field.params?.default_value;
}

/** True when the application lacks the field that the type in question needs. */
export function disableField(application: ApplicationModel, fieldType: FieldType): boolean {
  return !application.structure.some((field) => field.field_type === fieldType);
}
