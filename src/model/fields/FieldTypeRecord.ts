import type { FieldParamsModel } from './FieldModel';
import type { FieldType } from './FieldType';

/**
 * A field type as the field sheets hold it: for a new field the type's behaviour record, for an
 * existing one that record with the field's own params, label and slug.
 */
export interface FieldTypeRecord {
  name: FieldType;
  label: string;
  slug?: string;
  params?: FieldParamsModel;
}
