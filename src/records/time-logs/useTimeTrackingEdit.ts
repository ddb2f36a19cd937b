import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { completeTimeLog, createTimeLog } from './timeLogs';

/** The log that the time-log editor works on. Whoever opens the editor puts it there first. */
export function useTimeTrackingEdit() {
  const { memberStore, recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const setEditableTimeLog = (log: TimeLogModel) => recordStore.setRecordModalEditableTimeLog(modalKey, log);
  return {
    timeLog: editModal.editableTimeLog,
    /** Nothing in the editor contradicts itself. */
    isReadable: editModal.modalHeaderActiveRightComponent,
    setIsReadable: (isReadable: boolean) =>
      recordStore.setIsModalHeaderActiveRightComponent(modalKey, isReadable),

    startNewLog: () => setEditableTimeLog(createTimeLog(memberStore.currentMemberId ?? '')),
    startWithLog: (log: TimeLogModel) => setEditableTimeLog(completeTimeLog(log)),
    changeTimeLog: (changes: Partial<TimeLogModel>) =>
      setEditableTimeLog({ ...editModal.editableTimeLog, ...changes }),
  };
}
