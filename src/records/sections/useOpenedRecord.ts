import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { type AlertOption, quietly } from '@/api/api';
import { asList } from '@/fields/readValue';
import { useMissedChanges } from '@/live/useMissedChanges';
import { FieldType } from '@/model/fields/FieldType';
import { RecordScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { loadLinkedRecords } from './loadLinkedRecords';

/**
 * Makes the form's record the current one, loads its linked records, and opens the comment given by a link.
 */
export function useOpenedRecord() {
  const { applicationListStore, recordStore } = useStores();
  const { modalKey, currentRecord, currentApplication, linkedApplicationId, isLoading } =
    useRecordModalData();
  const setParams = useSetParams('editRecord');
  const params = useParams('editRecord');
  const { commentId } = params;
  const openSheet = useOpenSheet('push');
  const recordId = currentRecord?.id;
  const application = linkedApplicationId
    ? applicationListStore.findApplication(linkedApplicationId)
    : currentApplication;
  const links = application?.structure
    .filter(({ field_type: type }) => type === FieldType.linkedrecordfield)
    .map(({ slug }) => asList(currentRecord?.[slug]).join())
    .join();

  // Forms can be stacked: on focus, make this one's record the current one again.
  useFocusEffect(
    useCallback(() => {
      if (recordId) recordStore.setCurrentRecordId(recordId);
    }, [recordStore, recordId]),
  );

  const loadLinks = async (alerts?: AlertOption) => {
    if (application && currentRecord) await loadLinkedRecords(application.structure, currentRecord, alerts);
  };
  useMissedChanges(() => loadLinks(quietly));
  useEffect(() => {
    loadLinks().catch(ErrorReportingService.captureException);
    // The table may have known other links than the loaded record has. Later changes arrive with their linked records.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [recordId, linkedApplicationId, links]);

  useEffect(() => {
    // Read the store, because loading may have started after this render.
    if (!commentId || !recordId || recordStore.recordModals.get(modalKey)?.isLoading) return;
    setParams({ commentId: undefined });
    openSheet(RecordScreens.comments, params);
  }, [setParams, recordStore, modalKey, params, commentId, recordId, isLoading, openSheet]);
}
