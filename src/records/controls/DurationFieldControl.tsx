import { observer } from 'mobx-react-lite';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { TextDisplay } from './textDisplays';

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
