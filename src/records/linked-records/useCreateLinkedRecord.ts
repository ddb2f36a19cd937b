/*
 * Opens the form for a new record of a linked application and hands the created record back to the
 * caller. The modal's data is stored under a fresh key first, and the form is then opened with the
 * same key. Creating and closing are reported through separate callbacks, so a form closed without
 * a new record links nothing.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { FieldModel } from '@/model/fields/FieldModel';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { createModalKey } from '@/ui/navigation/createModalKey';
import { useNavigateCreateRecord } from '@/ui/navigation/useNavigateCreateRecord';

/** Creates a record and links it to the one being edited. */
export function useCreateLinkedRecord({ params }: FieldModel, recordId: string) {
  const { recordStore, solutionListStore } = useStores();
  const screen = useRecordModalData();
  const { handleNavigateCreateRecord } = useNavigateCreateRecord();
  const navigation = useNavigation();

  return (application: ApplicationModel, onLink: (record: RecordModel) => void, closePicker: () => void) => {
    const { id: applicationId } = application;
    const modalKey = createModalKey();
    recordStore.setRecordModals(modalKey, {
      ...initialRecordModalData,
      isLoading: false,
      currentApplication: application,
    });
    // An empty recordId, as while the parent itself is being created, is passed on as undefined.
    handleNavigateCreateRecord(
      {
        applicationId,
        linkedApplicationId: applicationId,
        solution:
          solutionListStore.solutions.find(({ id }) => id === application.solution) ?? screen.currentSolution,
        modalKey,
        parentRecordId: recordId || undefined,
        symmetricFieldSlug: params.symmetric_field ?? undefined,
        // The record is put into the stores before onLink runs, so it is already there when the
        // caller starts to use the link.
        onCreate(record) {
          recordStore.addRecordRelatedRecords([record]);
          recordStore.addRelatedRecords([record], applicationId);
          onLink(record);
        },
        // Without a count, pop removes one screen; the picker is closed after it.
        onClose() {
          navigation.dispatch(StackActions.pop());
          closePicker();
        },
      },
      'push',
    );
  };
}
