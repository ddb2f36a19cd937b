/*
 * Turns a stored number of seconds into readable text and leaves editing to the duration modal.
 * Two settings shape the text: the display style and the units to use.
 */
import { observer } from 'mobx-react-lite';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

export const DurationFieldControl = observer(function DurationFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  // The value is brought into number text first, since the formatter takes that and not the raw
  // form value.
  const seconds = numberText(useRecordForm().getValue(field.slug));
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const style = getSetting('durationfield', field.params, 'display_format');
  const units = getSetting('durationfield', field.params, 'duration_format');
  // There is no placeholder branch here: whatever the formatter returns for an empty value goes to
  // TextDisplay.
  return (
    <ModalFieldWrapper {...props} modalType={Modal.durationFieldEditModal}>
      <ValueWithArrow hasArrow={editable}>
        <TextDisplay value={formatTimeHumanizer(seconds, style, units)} />
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
