import { StackActions, useNavigation } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { quietly } from '@/api/api';
import { RecordService } from '@/api/RecordService';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useActionSheet } from '@/platform/useActionSheet';
import { getRecordsLimit } from '@/report-engine/getRecordsLimit';
import { useWidgetRecords } from '@/report-engine/useWidgetRecords';
import { changeRecord } from '@/stores/changeRecord';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { updateRecordsForReport } from '../saving/updateRecordsForReport';

/** Deletes the open record after a confirmation, then closes the menu and the form. */
export function useDeleteRecord() {
  const { t } = useTranslation();
  const { dashboardStore, recordStore, solutionRecordsStore } = useStores();
  const { currentRecord, applicationId } = useRecordModalData();
  const { plenxContext } = useCurrentSolution();
  const { loadWidgetRecords } = useWidgetRecords();
  const { showActionSheetWithOptions } = useActionSheet();
  const navigation = useNavigation();
  const { form } = useParams('recordMenuModal');
  const recordId = currentRecord?.id ?? '';

  const deleteRecord = async () => {
    if (!currentRecord) return;
    const { key: target, routes: opened } = navigation.getState()!;
    const send = () => changeRecord(recordId, () => RecordService.deleteRecord(applicationId, recordId));
    const deleted = (await form.delete(send)) ?? {
      ...currentRecord,
      deleted_date: { date: new Date().toISOString() },
    };
    runInAction(() => {
      dashboardStore.countSavedRecord();
      recordStore.updateLinkedRecord(deleted);
      recordStore.editRecordModalBulkRecord(applicationId, recordId, deleted);
      solutionRecordsStore.updateRecord(applicationId, recordId, deleted);
      updateRecordsForReport('remove', [deleted], plenxContext);
    });
    if (getRecordsLimit(plenxContext.widgetParams) !== undefined) {
      // Another record takes the place of the deleted one in a limited list. The record is deleted even if this fails.
      await loadWidgetRecords(quietly).catch(() => undefined);
    }
    // Discard changes, so that closing the form does not ask to save them.
    form.reset();
    // The member may have closed the menu, or the form too, while the request was running.
    const { routes } = navigation.getState()!;
    const left = opened.slice(-2).filter(({ key }) => routes.some((route) => route.key === key));
    const top = left.at(-1);
    if (top) navigation.dispatch({ ...StackActions.pop(left.length), source: top.key, target });
  };

  return () =>
    showActionSheetWithOptions(
      {
        title: t('alert.delete-record.title'),
        message: t('alert.delete-record.description', { $recordName: form.storedRecord.title ?? '' }),
        options: [t('alert.delete-record.delete'), t('alert.delete-record.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      async (index) => {
        if (index === 0) await withBusy(deleteRecord, { applicationId, recordId });
      },
    );
}
