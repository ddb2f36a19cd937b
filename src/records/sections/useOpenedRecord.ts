import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { RecordScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { getLinkedRecordsData } from './getLinkedRecordsData';

/** Makes the form's record the current one, loads what it links to, and opens the comment that a link names. */
export function useOpenedRecord() {
  const { applicationListStore, recordStore } = useStores();
  const { modalKey, currentRecord, currentApplication, linkedApplicationId, isLoading } =
    useRecordModalData();
  const navigation = useNavigation();
  const { commentId } = useParams('editRecord');
  const openSheet = useOpenSheet('push');
  const recordId = currentRecord?.id;

  // Forms stack up: the one that shows again is the current one again.
  useFocusEffect(
    useCallback(() => {
      if (recordId) recordStore.setCurrentRecordId(recordId);
    }, [recordStore, recordId]),
  );

  useEffect(() => {
    if (!currentRecord) return;
    const application = linkedApplicationId
      ? applicationListStore.applications.get(linkedApplicationId)
      : currentApplication;
    if (application) {
      void getLinkedRecordsData(application.structure, currentRecord, recordStore.addBulkRecords);
    }
    // Later changes of the record bring their linked records with them.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [recordId, linkedApplicationId]);

  useEffect(() => {
    // The store knows of a load that began after this was drawn.
    if (!commentId || !recordId || recordStore.recordModals.get(modalKey)?.isLoading) return;
    navigation.setParams({ commentId: undefined } as never);
    openSheet(RecordScreens.comments, { commentId });
  }, [navigation, recordStore, modalKey, commentId, recordId, isLoading, openSheet]);
}
