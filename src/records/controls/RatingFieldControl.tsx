import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RatingView } from '@/cells/parts/RatingView';
import { getRating } from '@/fields/getRating';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const RatingFieldControl = observer(function RatingFieldControl(props: FieldControlProps) {
  const { field } = props;
  const value = useRecordForm().getValue(field.slug);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.ratingEditModal}>
      <View
        testID="rating-control-container"
        role="img"
        accessibilityLabel={`${getRating(value, field.params)}/${field.params.scale ?? 1}`}
        style={{ alignSelf: 'flex-start', marginLeft: -2 }}
      >
        <RatingView params={field.params} value={value} />
      </View>
    </ModalFieldWrapper>
  );
});
