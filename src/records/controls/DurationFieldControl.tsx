import { observer } from 'mobx-react-lite';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

export const DurationFieldControl = observer(function DurationFieldControl({
  field,
  editable = true,
  recordId = '',
}: FieldControlProps) {
  const seconds = numberText(useRecordForm().getValue(field.slug));
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.durationFieldEditModal);
  const { display_format: style, duration_format: units } = field.params;
  return (
    <FieldWrapper field={field} disabled={!editable} onPress={showFieldEditor}>
      <ValueWithArrow hasArrow={editable}>
        <TextDisplay
          testID="duration-text"
          value={formatTimeHumanizer(seconds, style ?? DateDisplayFormat.standard, units)}
        />
      </ValueWithArrow>
    </FieldWrapper>
  );
});
