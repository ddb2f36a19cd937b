import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { completeTimeLog, createTimeLog } from './timeLogs';

/** The log in the editor of time logs. The opener must set it first. */
export function useTimeTrackingEdit() {
  const { memberStore, recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const setEditableTimeLog = (log: TimeLogModel) => recordStore.setRecordModalEditableTimeLog(modalKey, log);
  return {
    timeLog: editModal.editableTimeLog,
    /** Whether the input is valid. */
    isReadable: editModal.modalHeaderActiveRightComponent,
    setIsReadable: (isReadable: boolean) =>
      recordStore.setIsModalHeaderActiveRightComponent(modalKey, isReadable),

    startNewLog: () => setEditableTimeLog(createTimeLog(memberStore.currentMemberId ?? '')),
    startWithLog: (log: TimeLogModel) => setEditableTimeLog(completeTimeLog(log)),
    changeTimeLog: (changes: Partial<TimeLogModel>) =>
      setEditableTimeLog({ ...editModal.editableTimeLog, ...changes }),
  };
}
