/*
 * Adds an application to a solution, up to a fixed limit, and opens it. A press is checked against
 * the permissions and the limit, then the request goes out under a busy state, one at a time. The
 * answer is written to several stores before the application's report is loaded, so a failed load
 * still leaves an application that can be opened. Navigation and the edit menu come last, and only
 * if the member is still on the same screen.
 */
import { ApplicationService } from '@/api/ApplicationService';
import { sendOnce } from '@/api/sendOnce';
import { i18n } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { watchScreen } from '@/navigation/watchScreen';
import { initFolders } from '@/report-engine/initFolders';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { withBusy } from '@/stores/withBusy';
import { tell } from '@/ui/feedback/tell';
import { getUniqueApplicationIndex } from '@/utils/copyNames';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { findNewApplication } from '../findNewApplication';

/** The maximum number of applications in a solution, including hidden ones. */
export const MAX_APPLICATIONS_LIST_SIZE = 25;

/** Whether the solution can hold no more applications; if so, tells the member. */
export function tellIfFull(solutionId: string): boolean {
  // The list is read from the stores at the moment of the call. With 24 applications there is room
  // for one more; with 25 the solution is full.
  const isFull =
    getStores().solutionApplicationListStore.appList(solutionId).length >= MAX_APPLICATIONS_LIST_SIZE;
  if (isFull) {
    tell(
      i18n.t('alert.add-application.title'),
      i18n.t('alert.add-application.description', { $maxLength: MAX_APPLICATIONS_LIST_SIZE }),
    );
  }
  return isFull;
}

/** Adds an application to the current solution and opens its menu. */
export function useAddApplication() {
  const { t } = useTranslation();
  const stores = useStores();
  const isPreview = useIsViewOnly();
  const { solutionId, plenxContext, setApplicationId } = useCurrentSolution();
  const { setCurrentReport } = useReport();
  const applications = stores.solutionApplicationListStore.appList(solutionId);

  const addApplication = useOneAtATime(async () => {
    // Taken before the first await, so that it refers to the screen on which the member pressed
    // the button.
    const isStillHere = watchScreen();
    const nameOf = ($itemNumber: number) => t('solutions.edit.new-application-title', { $itemNumber });
    const application = await sendOnce(
      `new application in ${solutionId}`,
      {
        // The ids and the name are settled before sending. `findDone` gets the same two, so it can
        // tell the new application from those that were there before.
        getBefore() {
          const names = applications.map((held) => held.name);
          return {
            ids: new Set(applications.map((held) => held.id)),
            newName: nameOf(getUniqueApplicationIndex(names, nameOf(0))),
          };
        },
        send: (_values, { newName }) => ApplicationService.addApplication(solutionId, newName),
        findDone: (_values, { ids, newName }, alerts) => findNewApplication(solutionId, ids, newName, alerts),
      },
      {},
    );
    // The solution's list gets just these four fields, while `applicationListStore` gets the whole
    // application.
    const { id, name, order, hidden } = application;
    stores.solutionApplicationListStore.addApp(solutionId, { id, name, order, hidden });
    setApplicationId(id);
    stores.applicationListStore.upsertApplication(application);
    stores.solutionRecordsStore.setRecords(id, []);
    await stores.localStorageStore.setHistoryData(solutionId, id);
    // The previous table may have failed to load.
    stores.solutionStore.setHasFailedToLoad(false);
    // The flag was cleared just above, so it is set again only if this load fails. Rethrowing
    // skips all that follows: no folders, no navigation and no edit menu for an application
    // without a report.
    const report = await setCurrentReport(solutionId, application).catch((error: unknown) => {
      // The screen offers to open the new application again, in place of the view of the former one.
      stores.solutionStore.setHasFailedToLoad(true);
      throw error;
    });
    stores.findRecordStore.setIsFindOpened(report.id, false);
    stores.solutionStore.setEditableApplication(application);
    await initFolders({ applicationId: id, solutionId });
    // If the member has left, the application is still added and current; they are just not pulled
    // back to it.
    if (!isStillHere()) return;
    navigate(SolutionScreens.applicationsList, {
      plenxContext: { ...plenxContext, applicationId: id },
      newApplicationId: id,
    });
    stores.solutionCurrentModalStore.setCurrentModal(Modal.editApplication);
  });

  return {
    addApplicationEnabled: applications.length < MAX_APPLICATIONS_LIST_SIZE && !isPreview,

    async onCreateApplication() {
      // `tellIfFull` comes second, so a member who may only view gets no message about the limit.
      if (isPreview || tellIfFull(solutionId)) return;
      await withBusy(addApplication, { solutionId });
    },
  };
}
