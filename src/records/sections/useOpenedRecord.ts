import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { RecordScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useRecordForm } from '../form/RecordFormContext';
import { getLinkedRecordsData } from './getLinkedRecordsData';

/**
 * Makes the form's record the current one, loads its linked records, and opens the comment given by a link.
 */
export function useOpenedRecord() {
  const { applicationListStore, recordStore } = useStores();
  const { modalKey, currentRecord, currentApplication, linkedApplicationId, isLoading } =
    useRecordModalData();
  const navigation = useNavigation();
  const { commentId } = useParams('editRecord');
  const openSheet = useOpenSheet('push');
  const recordId = currentRecord?.id;
  const isRecordLoading = useRecordForm().isLoading;

  // Forms can be stacked: on focus, make this one's record the current one again.
  useFocusEffect(
    useCallback(() => {
      if (recordId) recordStore.setCurrentRecordId(recordId);
    }, [recordStore, recordId]),
  );

  useEffect(() => {
    if (!currentRecord || isRecordLoading) return;
    const application = linkedApplicationId
      ? applicationListStore.applications.get(linkedApplicationId)
      : currentApplication;
    if (application) {
      void getLinkedRecordsData(application.structure, currentRecord, recordStore.addBulkRecords);
    }
    // Later changes of the record arrive with their linked records.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [recordId, linkedApplicationId, isRecordLoading]);

  useEffect(() => {
    // Read the store, because loading may have started after this render.
    if (!commentId || !recordId || recordStore.recordModals.get(modalKey)?.isLoading) return;
    navigation.setParams({ commentId: undefined } as never);
    openSheet(RecordScreens.comments, { commentId });
  }, [navigation, recordStore, modalKey, commentId, recordId, isLoading, openSheet]);
}
