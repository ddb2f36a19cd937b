import { useEffect } from 'react';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { Modal } from '@/model/records/Modal';
import { navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { onUrl } from '@/platform/openUrl';
import { getStores } from '@/stores/getStores';

/**
 * Handles deep links that arrive while the app is running, on any screen: opens a new start screen, which
 * follows the link exactly as on launch. If the member keeps a form with unsaved changes open instead, the
 * link is dropped.
 */
export function LinkListener(): null {
  useEffect(() => {
    const follow = ({ url }: { url: string }) => startAgain(url);
    eventEmitter.on(EventName.OpenDeepLink, follow);
    const endUrls = onUrl((url) => {
      if (isInAppLink(url)) follow({ url });
    });
    return () => {
      eventEmitter.off(EventName.OpenDeepLink, follow);
      endUrls();
    };
  }, []);
  return null;
}

function startAgain(link: string): void {
  closeSheets();
  navigationRef.resetRoot({ index: 0, routes: [{ name: GeneralScreen.root, params: { link } }] });
}

/** Close sheets whose visibility is in a store, or they would cover the next screen. */
function closeSheets(): void {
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
}
