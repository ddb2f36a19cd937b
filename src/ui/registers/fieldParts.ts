import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { createRegister } from './createRegister';

export interface FieldTypeModalProps {
  /** False passes the new field to `fieldStore.addSubItemField` instead of saving it. */
  shouldCreateField?: boolean;
  /** The fields beside the new one; defaults to the table's. */
  fieldsStructure?: FieldModel[];
  excludeFieldTypes?: readonly FieldType[];
}

/** The list of field types, visible while `fieldStore.currentModal` is "fieldTypes". */
export const FieldTypeModal = createRegister<FieldTypeModalProps>();
