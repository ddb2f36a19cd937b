import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { ComingFieldTypes } from './ComingFieldSheets';
import { createRegister } from './createRegister';

export interface FieldTypeModalProps {
  /** False hands the new field to `fieldStore.addSubItemField` in place of saving it. */
  shouldCreateField?: boolean;
  /** The fields among which the new one will live; those of the table unless given. */
  fieldsStructure?: FieldModel[];
  excludeFieldTypes?: readonly FieldType[];
}

/** The list of field types, which shows while `fieldStore.currentModal` is "fieldTypes". */
export const FieldTypeModal = createRegister<FieldTypeModalProps>(ComingFieldTypes);
