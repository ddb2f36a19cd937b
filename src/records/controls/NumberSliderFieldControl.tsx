import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { NumberSliderField } from '@/cells/NumberSliderField';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const NumberSliderFieldControl = observer(function NumberSliderFieldControl(props: FieldControlProps) {
  const { field } = props;
  const value = useRecordForm().getValue(field.slug);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.numberSliderEditModal} testID="number-slider-control">
      <View pointerEvents="none">
        <NumberSliderField fieldValue={value ?? ''} params={field.params} isShowWhenZeroPercent />
      </View>
    </ModalFieldWrapper>
  );
});
