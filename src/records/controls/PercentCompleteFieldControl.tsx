import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { PercentComplete } from '@/cells/PercentComplete';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const PercentCompleteFieldControl = observer(function PercentCompleteFieldControl(
  props: FieldControlProps,
) {
  const { field } = props;
  const value = useRecordForm().getValue(field.slug);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.percentCompleteEditor}>
      <View testID="percent-complete-control">
        <PercentComplete fieldValue={value} params={field.params} isShowWhenZeroPercent />
      </View>
    </ModalFieldWrapper>
  );
});
