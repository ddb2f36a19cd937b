import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { NumberSliderField } from '@/cells/NumberSliderField';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const NumberSliderFieldControl = observer(function NumberSliderFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.numberSliderEditModal);
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="number-slider-control"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <View pointerEvents="none">
        <NumberSliderField fieldValue={value ?? ''} params={field.params} isShowWhenZeroPercent />
      </View>
    </FieldWrapper>
  );
});
