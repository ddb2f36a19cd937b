import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldFormValues } from './generateField';
import { useAddField } from './useAddField';
import { useChangeField } from './useChangeField';

/**
 * The Save action of the field sheet. Never rejects, and always closes the sheet through `onDone`: for failed
 * requests, the client has already shown an alert.
 */
export function useFieldsFormSubmit(fieldAction: FieldActions, onDone: () => void) {
  const addField = useAddField();
  const changeField = useChangeField();
  const save = fieldAction === FieldActions.addNewField ? addField : changeField;
  return async (values: FieldFormValues): Promise<void> => {
    await save(values);
    onDone();
  };
}
