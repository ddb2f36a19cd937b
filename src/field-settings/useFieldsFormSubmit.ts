import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldFormValues } from './generateField';
import { useAddField } from './useAddField';
import { useChangeField } from './useChangeField';

/**
 * What Save of the field sheet does. It never rejects, and closes the sheet through `onDone` whatever
 * happened: the platform's refusals have shown their own alert. Call it inside `observer`.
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
