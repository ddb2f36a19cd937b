import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { openRecordForm } from '@/ui/navigation/openRecordForm';

/** Opens a task in its sheet, and any other item in its record's form. */
export function useMyWorkItem() {
  const { applicationListStore, solutionListStore } = useStores();
  return {
    onItemPress(item: MyWorkRecordModel) {
      if (item.item_type === MyWorkItemType.task) {
        navigate(ModalScreens.myWorkTaskModal, { isCreate: false, record: item });
        return;
      }
      const application = applicationListStore.applications.get(item.application ?? '');
      if (!application || !item.record_id) return;
      const solution = solutionListStore.currentSolution(item.solution ?? application.solution);
      openRecordForm({ id: item.record_id }, application, solution, {
        commentId: item.comment ?? undefined,
        fromNotifications: true,
      });
    },
  };
}
