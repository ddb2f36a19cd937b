import { Modal } from '@/model/records/Modal';
import { getStores } from '@/stores/getStores';

/**
 * Closes the sheets whose visibility is in a store, and discards what was confirmed for a solution's permissions but not
 * saved. They outlast the screens that a link or the end of a session closes, and would open again with the next ones.
 */
export function closeSheets(): void {
  const stores = getStores();
  stores.accountStore.handleModal(false);
  stores.findRecordStore.clearIsFindOpened();
  stores.findRecordStore.resetFindQuery();
  stores.fieldEditorModalStore.closeFieldEditorModal();
  stores.fieldStore.closeModal();
  stores.fieldStore.closeFieldEditModal();
  stores.notificationStore.setIsMenuModalVisible(false);
  stores.solutionListStore.setIsStarredSearchShow(false);
  stores.commentStore.setEditModalVisible(false);
  stores.reportToEditStore.setEditReportModalVisible(false);
  stores.reportStore.handleModal(Modal.noModal);
  stores.solutionCurrentModalStore.setCurrentModal(Modal.noModal);
  stores.solutionPermissionsStore.forgetWorkspace();
}
