/*
 * Shows a date range as one text, either plain or as a pill, and leaves editing to the range
 * modal. Both forms come from the same two texts, which depend on the display format and on the
 * member's chosen locale.
 */
import { observer } from 'mobx-react-lite';
import { PillDateFormatViewWithTooltip } from '@/cells/parts/PillDateFormatViewWithTooltip';
import { DateDisplayFormatWithPill } from '@/fields/dates/dateDisplayFormats';
import { getRangeTexts, readDateRange } from '@/fields/dates/dateRanges';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextDisplay } from './parts/textDisplays';

export const DateRangeControl = observer(function DateRangeControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const range = readDateRange(useRecordForm().getValue(field.slug));
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [from, to] = getRangeTexts(range, field.params.display_format, selectedLocale);
  // Both ends are needed: "1 May" and "3 May" give "1 May  →  3 May", but with either one empty
  // the whole text is empty.
  const text = from && to ? `${from}  →  ${to}` : '';
  // Without a text there is no pill, even in the pill format. This also keeps hasButtons off, as
  // the wrapper then contains nothing but plain text.
  const isPill = Boolean(text) && field.params.display_format === DateDisplayFormatWithPill.pill;
  return (
    <ModalFieldWrapper
      {...props}
      modalType={Modal.dateRangeEditModal}
      testID="date-range-control"
      hasButtons={isPill}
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
          <TextDisplay value={text} />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
