import { observer } from 'mobx-react-lite';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getFormattedTime } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useStores } from '@/stores/useStores';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

export const TimeFieldControl = observer(function TimeFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const time = plainText(useRecordForm().getValue(field.slug));
  const { selectedLocale } = useStores().userPreferencesStore;
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.editTimeModal);
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="add-time-arrow-button"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable}>
        <TextDisplay
          testID="input-wrapper-control"
          value={getFormattedTime(time, isTwelveHours(selectedLocale))}
          placeholder="HH:MM"
        />
      </ValueWithArrow>
    </FieldWrapper>
  );
});
