/*
 * Shows the stored number of a record and gives no way to change it: the value is read from the
 * surrounding form and nothing is written back.
 */
import { observer } from 'mobx-react-lite';
import { AutoNumberField } from '@/ui/fields/AutoNumberField';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

export const AutoNumberFieldControl = observer(function AutoNumberFieldControl({ field }: FieldControlProps) {
  const number = useRecordForm().getValue(field.slug);
  // A missing number and 0 both show the placeholder.
  return (
    <FieldWrapper field={field}>
      {number ? <AutoNumberField params={field.params} fieldValue={number} /> : <RecordPlaceholder />}
    </FieldWrapper>
  );
});
