import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RatingView } from '@/cells/RatingView';
import { toNumber } from '@/fields/numberComparisons';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const RatingFieldControl = observer(function RatingFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.ratingEditModal);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <View
        testID="rating-control-container"
        role="img"
        accessibilityLabel={`${toNumber(value) || 0}/${field.params.scale ?? 1}`}
        style={{ alignSelf: 'flex-start' }}
      >
        <RatingView params={field.params} value={value} />
      </View>
    </FieldWrapper>
  );
});
