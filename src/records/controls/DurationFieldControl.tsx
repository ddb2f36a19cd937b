import { observer } from 'mobx-react-lite';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

export const DurationFieldControl = observer(function DurationFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const seconds = numberText(useRecordForm().getValue(field.slug));
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const { display_format: style, duration_format: units } = field.params;
  return (
    <ModalFieldWrapper {...props} modalType={Modal.durationFieldEditModal}>
      <ValueWithArrow hasArrow={editable}>
        <TextDisplay value={formatTimeHumanizer(seconds, style ?? DateDisplayFormat.standard, units)} />
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
