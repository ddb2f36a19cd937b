/*
 * Shows the tracked time of a record and leads to the modal where logs are edited. The value in
 * the record form decides everything: the number of logs picks the modal and the first step of a
 * press, while the stored total picks the text and the color.
 */
import { observer } from 'mobx-react-lite';
import { LogItem } from '@/cells/parts/LogItem';
import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { Colors } from '@/model/colors/Colors';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { withAlpha } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';
import { useRecordForm } from '../form/RecordFormContext';
import { getTimeLogs } from '../time-logs/timeLogs';
import { useTimeTrackingEdit } from '../time-logs/useTimeTrackingEdit';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { useFieldControl } from './parts/useFieldControl';

/** The total of the time logs. A press adds the first log, or opens the list of logs. */
export const TimeTrackingControl = observer(function TimeTrackingControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const form = useRecordForm();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { currentMemberId } = useStores().memberStore;
  const { startNewLog } = useTimeTrackingEdit();
  const value = form.getValue(field.slug);
  // Computed once per render and used for both the modal and the press, so the two cannot disagree
  // about whether a log exists.
  const isFirst = getTimeLogs(value).length === 0;
  const modal = isFirst ? Modal.firstTimeLogModal : Modal.timeTrackingEditModal;
  const { showFieldEditor } = useFieldControl(field, recordId, modal);
  // The fallback turns a missing or unreadable total, including NaN, into 0, and 0 then selects
  // the empty color and the empty form of the time.
  const total = toNumber(memberOf(value, 'total_duration')) || 0;
  const emptyColor = isLightTheme ? Colors.custom6 : withAlpha(colors.container.pillBackground, 0.15);
  // The first log is started before its modal is shown. With logs present, nothing is started and
  // the press only opens the list.
  const open = () => {
    if (isFirst) startNewLog();
    showFieldEditor();
  };
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="time-tracking-control"
      // While the members are loading, nobody knows whose time it would be.
      disabled={!editable || !currentMemberId}
      onPress={open}
    >
      <LogItem
        size={24}
        displayFormat={field.params.display_format}
        color={total ? field.params.color : emptyColor}
        time={getFormatTimeByDuration(total, !total)}
        hasArrow={editable}
      />
    </FieldWrapper>
  );
});
