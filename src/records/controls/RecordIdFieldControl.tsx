import { observer } from 'mobx-react-lite';
import { getRecordIdFormat } from '@/fields/configs/RecordIdFieldConfig';
import { plainText } from '@/fields/readValue';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { TextDisplay } from './parts/textDisplays';

/** A record has no id until it is saved. */
export const RecordIdFieldControl = observer(function RecordIdFieldControl({ field }: FieldControlProps) {
  const { isCreateRecord } = useRecordModalData();
  const recordId = plainText(useRecordForm().getValue(field.slug));
  const { prefix, suffix, include_labels: isIncludeLabels } = field.params;
  return (
    <FieldWrapper field={field}>
      <TextDisplay
        value={isCreateRecord ? '' : getRecordIdFormat({ prefix, recordId, suffix, isIncludeLabels })}
      />
    </FieldWrapper>
  );
});
