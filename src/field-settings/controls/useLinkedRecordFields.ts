import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { useRecordModalData } from '@/stores/useRecordModalData';

/** The linked-record fields of the table that the sheet's field belongs to. */
export function useLinkedRecordFields(): FieldModel[] {
  return useRecordModalData().currentApplication.structure.filter(
    ({ field_type: type }) => type === FieldType.linkedrecordfield,
  );
}
