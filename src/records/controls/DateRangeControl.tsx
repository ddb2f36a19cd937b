import { observer } from 'mobx-react-lite';
import { PillDateFormatViewWithTooltip } from '@/cells/PillDateFormatViewWithTooltip';
import { readDateRange } from '@/cells/useDueDate';
import { DateDisplayFormatWithPill } from '@/fields/dates/dateDisplayFormats';
import { getRangeTexts } from '@/fields/dates/dateRanges';
import { Modal } from '@/model/Modal';
import { useStores } from '@/stores/useStores';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

export const DateRangeControl = observer(function DateRangeControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const range = readDateRange(useRecordForm().getValue(field.slug));
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.dateRangeEditModal);
  const [from, to] = getRangeTexts(range, field.params.display_format, selectedLocale);
  const text = from && to ? `${from}  →  ${to}` : '';
  const isPill = Boolean(text) && field.params.display_format === DateDisplayFormatWithPill.pill;
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="date-range-control"
      disabled={!editable}
      hasButtons={isPill}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable}>
        {isPill ? (
          <PillDateFormatViewWithTooltip
            value={text}
            dateFrom={range.from_date}
            dateTo={range.to_date}
            mainColor={adaptiveSolutionColor}
          />
        ) : (
          <TextDisplay testID="date-range-text" value={text} />
        )}
      </ValueWithArrow>
    </FieldWrapper>
  );
});
