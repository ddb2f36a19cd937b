/*
 * Lets a member view, add, change and delete the time logs of one field, by one of two routes. In
 * the tall sheet the logs live in a draft of the whole field value, which is handed on only when
 * the header's done button calls `done`. The other route shows the log editor directly and passes
 * a new log to `done` without a draft. Both rebuild the value with toTimeTrackingValue, so neither
 * assembles it by hand. In the sheet, one AddTimeLogModal serves both adding and editing, told
 * apart by whether `edited` is defined.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { toNumber } from '@/fields/numberComparisons';
import { memberOf } from '@/fields/readValue';
import { toTimeTrackingValue } from '@/fields/timeLogTotals';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useDraft } from '@/ui/hooks/useDraft';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont, Typography } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { groupBy } from '@/utils/useGroupBy';
import { AddTimeLogModal } from '../time-logs/AddTimeLogModal';
import { getTimeLogs, replaceTimeLog } from '../time-logs/timeLogs';
import { UserLog } from '../time-logs/UserLog';
import { useTimeTrackingEdit } from '../time-logs/useTimeTrackingEdit';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

const useStyles = makeStyles(({ colors }) => ({
  total: { alignItems: 'center', marginBottom: 16, gap: 4 },
  totalTitle: { color: colors.texts.gray },
}));

/**
 * FirstTimeLog sits beside the sheet, not inside it, because it answers to another modal name: the
 * sheet belongs to timeTrackingEditModal, and the first log to firstTimeLogModal.
 */
export function EditTimeTrackingModal() {
  return (
    <>
      <EditSheet name={Modal.timeTrackingEditModal} isTall>
        <TimeLogs />
      </EditSheet>
      <FirstTimeLog />
    </>
  );
}

/** Without any logs yet, the field opens the editor of a new one right away. */
const FirstTimeLog = observer(function FirstTimeLog() {
  const { editModal } = useRecordModalData();
  // The logs already in `value` are spread before the new one, so a log that is there after all is
  // kept and the new one goes last.
  const { value, done, close } = useEditModal();
  return (
    <AddTimeLogModal
      isVisible={editModal.modalType === Modal.firstTimeLogModal}
      onClose={close}
      onChange={(log) => done(toTimeTrackingValue([...getTimeLogs(value), log]))}
    />
  );
});

/** All logs of the field, by member. */
const TimeLogs = observer(function TimeLogs() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done } = useEditModal();
  const { startNewLog, startWithLog } = useTimeTrackingEdit();
  const [draft, setDraft] = useDraft(field.slug, () => value);
  // This flag and the index below together decide whether the log editor shows: the flag is for a
  // new log, the index for an existing one.
  const [isAdding, setIsAdding] = useKeptState('is adding a log', () => false);
  const [editedIndex, setEditedIndex] = useKeptState('edited log', () => -1);
  const [modalWidth, setModalWidth] = useState(0);
  // An edited log is found again by its identity.
  const logs = useMemo(() => getTimeLogs(draft), [draft]);
  // An index of -1 reads undefined, which stands for "no log is being edited" in the visibility,
  // change and delete handlers below.
  const edited = logs[editedIndex];
  // Replaces the whole draft instead of patching one log. The total is read from the same draft,
  // so it follows what toTimeTrackingValue puts there.
  const setLogs = (changed: readonly TimeLogModel[]) => setDraft(toTimeTrackingValue(changed));

  return (
    <>
      <EditSheetHeader title={field.label} onDone={() => done(draft)} />
      <ScrollView
        onLayout={({ nativeEvent }) => setModalWidth(nativeEvent.layout.width)}
        style={styles.list}
        contentContainerStyle={styles.listContent}
      >
        <TotalTime seconds={toNumber(memberOf(draft, 'total_duration')) || 0} />
        <GrowingRows>
          {[...groupBy(logs, (log) => log.user_id)].map(([memberId, own]) => (
            <UserLog
              key={memberId}
              memberId={memberId}
              logs={own}
              modalWidth={modalWidth}
              onEdit={(log) => {
                startWithLog(log);
                // The index is looked up in the full list, not in the member's own group. With
                // logs of members A, B, A, pressing the second log of A gives 2, although it is
                // own[1]. The groups must hold the same objects as `logs`, because indexOf would
                // return -1 for a copy and the editor would not open.
                setEditedIndex(logs.indexOf(log));
              }}
            />
          ))}
        </GrowingRows>
      </ScrollView>
      <AddItemFooter
        title={t('field-types.time-tracking.edit-modal.add-time-log')}
        color={adaptiveSolutionColor}
        onPress={() => {
          // While the editor is hidden `edited` is undefined, so the log that comes back from this
          // route is appended and there is no delete handler.
          startNewLog();
          setIsAdding(true);
        }}
      />
      <AddTimeLogModal
        isVisible={isAdding || edited !== undefined}
        onClose={() => {
          // Both are reset, because either one alone would keep the editor visible, whichever way
          // it was opened.
          setIsAdding(false);
          setEditedIndex(-1);
        }}
        onChange={(log) => setLogs(edited ? replaceTimeLog(logs, edited, log) : [...logs, log])}
        onDelete={edited && (() => setLogs(replaceTimeLog(logs, edited)))}
      />
    </>
  );
});

/**
 * Expects a plain number of seconds. The caller turns a missing or NaN total into 0 with `|| 0`,
 * so a field without logs still shows a time.
 */
const TotalTime = observer(function TotalTime({ seconds }: { seconds: number }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { theme } = useAdaptiveSolutionColor();
  return (
    <View style={styles.total}>
      <SmallFont style={styles.totalTitle}>
        {titleCase(t('field-types.time-tracking.edit-modal.total-time-title'))}
      </SmallFont>
      <Typography testID="total-time" fontSize={18} fontWeight={700} color={theme.colors.texts.regular}>
        {getFormatTimeByDuration(seconds, true)}
      </Typography>
    </View>
  );
});
