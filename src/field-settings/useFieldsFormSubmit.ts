import { FieldActions } from '@/model/fields/FieldActions';
import { useAddField } from './useAddField';
import { useChangeField } from './useChangeField';

/**
 * The Save action of the field sheet. Never rejects; calls `onDone` when the field is saved. Otherwise the client has
 * already shown an alert, and the sheet stays open with what was typed.
 */
export function useFieldsFormSubmit(fieldAction: FieldActions, onDone: () => void) {
  const addField = useAddField();
  const changeField = useChangeField();
  const save = fieldAction === FieldActions.addNewField ? addField : changeField;
  return async (...input: Parameters<typeof changeField>): Promise<void> => {
    if (await save(...input)) onDone();
  };
}
