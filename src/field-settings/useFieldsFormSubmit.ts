import { FieldActions } from '@/model/fields/FieldActions';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { useAddField } from './useAddField';
import { useChangeField } from './useChangeField';
import { useFieldHook } from './useFieldHook';

/** The Save action of the field sheet. Never rejects; calls `onDone` when the field is saved or has been deleted. */
export function useFieldsFormSubmit(fieldAction: FieldActions, onDone: () => void) {
  const addField = useAddField();
  const changeField = useChangeField();
  const { saveAndClose } = useSaveAndClose(onDone);
  const { fieldSlug } = useFieldHook();
  const applicationId = useRecordModalData().currentApplication.id;
  const save = fieldAction === FieldActions.addNewField ? addField : changeField;
  return (...input: Parameters<typeof changeField>): Promise<void> =>
    saveAndClose(() => save(...input), { applicationId, fieldSlug });
}
