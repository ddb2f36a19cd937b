/*
 * Connects one field of the form to its Controls and works out whether it can be edited. That
 * depends on the field, the current application and the form's storedRecord, and is computed
 * through deriveValue.
 */
import { observer } from 'mobx-react-lite';
import type { FieldModel } from '@/model/fields/FieldModel';
import { deriveValue } from '@/stores/deriveValue';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { Controls } from '../controls/Controls';
import { canEditField } from '../form/canEditField';
import { useRecordForm } from '../form/RecordFormContext';

type Props = { field: FieldModel; recordId: string };

/** One field of the form. */
export const RecordItem = observer(function RecordItem({ field, recordId }: Props) {
  const { currentApplication } = useRecordModalData();
  const { storedRecord } = useRecordForm();
  return (
    <Controls
      field={field}
      params={field.params}
      recordId={recordId}
      editable={deriveValue(() => canEditField(field, currentApplication, storedRecord))}
    />
  );
});
