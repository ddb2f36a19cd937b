import { useEffect } from 'react';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { isInAppLink } from '@/api/isInAppLink';
import { Modal } from '@/model/Modal';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { onUrl } from '@/platform/openUrl';
import { getStores } from '@/stores/getStores';
import { LINK_ENTRY } from '../services/LoginServiceImplementation';

/**
 * Follows links that arrive while the app runs, whatever screens are open: the link is kept, and a new start
 * screen follows it exactly as at a launch.
 */
export function LinkListener(): null {
  useEffect(() => {
    const follow = ({ url }: { url: string }) => void startAgain(url);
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

async function startAgain(url: string): Promise<void> {
  try {
    await keyValueStore.setItem(LINK_ENTRY, url);
    closeSheets();
    navigationRef.resetRoot({ index: 0, routes: [{ name: GeneralScreen.root }] });
  } catch (error) {
    void ErrorReportingService.captureException(error);
    navigate(GeneralScreen.auth);
  }
}

/** Sheets that stores hold open would lie over the next screen. */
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
  stores.fieldStore.setDuplicateFieldModal({ isVisible: false });
  stores.solutionCurrentModalStore.setCurrentModal(Modal.noModal);
}
