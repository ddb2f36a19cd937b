import { FieldActions } from '@/model/fields/FieldActions';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { withBusy } from '@/stores/withBusy';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { useAddField } from './useAddField';
import { useChangeField } from './useChangeField';
import { useFieldHook } from './useFieldHook';

/**
 * The Save action of the field sheet. Asks first if records would lose values. Never rejects; calls `onDone` when the
 * field is saved or has been deleted.
 */
export function useFieldsFormSubmit(fieldAction: FieldActions, onDone: () => void) {
  const addField = useAddField();
  const { confirmChange, changeField } = useChangeField();
  const { saveAndClose } = useSaveAndClose(onDone, { keepsOpened: true });
  const { fieldSlug } = useFieldHook();
  const applicationId = useRecordModalData().currentApplication.id;
  const isNew = fieldAction === FieldActions.addNewField;
  const save = isNew ? addField : changeField;
  return async (...input: Parameters<typeof changeField>): Promise<void> => {
    if (!isNew && !(await confirmChange(...input))) return;
    await withBusy(() => saveAndClose(() => save(...input), { applicationId, fieldSlug }));
  };
}
