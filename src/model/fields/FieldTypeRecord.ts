import type { FieldParamsModel } from './FieldModel';
import type { FieldType } from './FieldType';

/**
 * A field type as used in the field sheets: for a new field the type's configuration, for an existing field the
 * same with the field's own params, label and slug.
 */
export interface FieldTypeRecord {
  name: FieldType;
  label: string;
  slug?: string;
  params?: FieldParamsModel;
}
