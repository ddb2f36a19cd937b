import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { PercentComplete } from '@/cells/PercentComplete';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const PercentCompleteFieldControl = observer(function PercentCompleteFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.percentCompleteEditor);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <View testID="percent-complete-control">
        <PercentComplete fieldValue={value} params={field.params} isShowWhenZeroPercent />
      </View>
    </FieldWrapper>
  );
});
