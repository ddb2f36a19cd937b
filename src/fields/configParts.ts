import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { FieldColors } from './FieldConfig';
import { isNumberMissing, toNumber } from './numberComparisons';

export function iconColor(key: keyof typeof FieldType) {
  return (fieldColors: FieldColors): string => fieldColors[key]?.iconColor ?? '';
}

/** The initial value of most types in a new record: the default value in the field's settings. */
export function defaultValue(field: FieldModel): unknown {
  return field.params?.default_value;
}

/** The default value of types that store a number, while the field's settings have it as it was typed: filters tell both apart. */
export function defaultNumber(field: FieldModel): unknown {
  const value = defaultValue(field);
  return isNumberMissing(value) ? value : toNumber(value);
}

/** Whether the application lacks a field of this type, which another type requires. */
export function disableField(application: ApplicationModel, fieldType: FieldType): boolean {
  return !application.structure.some((field) => field.field_type === fieldType);
}
