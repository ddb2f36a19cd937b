import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens } from '@/navigation/routes';
import { openRecordOf } from '@/ui/navigation/openRecordOf';

/** Opens a task in its sheet, and any other item in its record's form. */
export function useMyWorkItem() {
  return {
    onItemPress(item: MyWorkRecordModel) {
      if (item.item_type === MyWorkItemType.task) {
        navigate(ModalScreens.myWorkTaskModal, { isCreate: false, record: item });
        return;
      }
      if (!item.application || !item.record_id) return;
      void openRecordOf(
        item.application,
        { id: item.record_id },
        { commentId: item.comment ?? undefined, fromNotifications: true },
      );
    },
  };
}
