/*
 * Shows a time of day in the clock style of the member's locale and opens the time modal. The form
 * keeps the raw value; formatting happens only for display, so changing the locale never changes
 * the record.
 */
import { observer } from 'mobx-react-lite';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getFormattedTime } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

export const TimeFieldControl = observer(function TimeFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const time = plainText(useRecordForm().getValue(field.slug));
  // Read inside an observer, so choosing another locale renders the time again, in twelve-hour or
  // twenty-four-hour style as isTwelveHours decides.
  const { selectedLocale } = useStores().userPreferencesStore;
  return (
    <ModalFieldWrapper {...props} modalType={Modal.editTimeModal} testID="add-time-arrow-button">
      <ValueWithArrow hasArrow={editable}>
        <TextDisplay
          testID="input-wrapper-control"
          value={getFormattedTime(time, isTwelveHours(selectedLocale))}
          placeholder="HH:MM"
        />
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
