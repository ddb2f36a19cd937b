/*
 * Deletes the edited table in stages: a first confirmation, a check on the server for linked
 * tables, a second confirmation if there are some, and then the deletion. The rule that a solution
 * keeps a visible table is tested before the check and again right before deleting, since time
 * passes between the two. After the deletion both stores drop the table, and if it was the one on
 * screen, another table of the solution takes its place.
 */
import { ApplicationService } from '@/api/ApplicationService';
import { useTranslation } from '@/i18n/useTranslation';
import { findTableReaders } from '@/model/fields/findReaders';
import { Alert } from '@/platform/Alert';
import { useActionSheet } from '@/platform/useActionSheet';
import { removeTable } from '@/stores/noticeDeleted';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { isMovable } from './isMovable';
import { useShowApplication } from './useShowApplication';

/** Deletes the edited table after a confirmation. */
export function useDeleteApplication() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  const stores = useStores();
  const { applicationListStore } = stores;
  // `applicationId` is the table on screen, while `id` below is the edited one; they may differ.
  const { solutionId, applicationId } = useCurrentSolution();
  const showApplication = useShowApplication();
  const { id, name } = stores.solutionStore.editableApplication;
  const options = [t('solutions.edit.delete'), t('common.cancel')];
  // The indexes refer to `options`: 0 deletes, 1 cancels. Both sheets compare with 0, so changing
  // the order of the options means changing all of these.
  const choice = { options, cancelButtonIndex: 1, destructiveButtonIndex: 0 };

  // Returns true if the deletion was refused, after telling the member why; callers must then
  // stop.
  const refuseLast = () => {
    if (isMovable(solutionId)) return false;
    Alert.alert(t('common.warning'), t('solutions.edit.delete-error'), [{ text: t('common.cancel') }], {
      cancelable: true,
    });
    return true;
  };

  const remove = async () => {
    if (refuseLast()) return;
    await withBusy(
      async () => {
        await removeTable(id, solutionId, () => ApplicationService.deleteApplication(id));
        stores.solutionApplicationListStore.deleteApp(solutionId, id);
        applicationListStore.deleteApplication(applicationId, id);
        // Another table is on screen, so nothing has to be opened in place of the deleted one.
        if (id !== applicationId) return;
        // Read the latest state: the push message about the deletion may have arrived already.
        const replacementId = applicationListStore.getFirstCurrentApplicationId(solutionId);
        // No table is left to show, for example after deleting a hidden table that was the only
        // one.
        if (!replacementId) return;
        await showApplication(applicationListStore.getCurrentApplication(replacementId));
        if (stores.solutionTemplateStore.solutionTemplateId) return;
        await stores.localStorageStore.setHistoryData(solutionId, replacementId);
      },
      { applicationId: id },
    );
    stores.solutionCurrentModalStore.closeModal();
  };

  /** Fields of other tables that link to this one are converted to text: warn the member. */
  const confirmLinked = (linked: { name: string }[]) => {
    const converted = t('solutions.edit.delete-related-applications-body', {
      count: linked.length,
      $currentApplication: name,
      $relatedApplication: linked[0]?.name ?? '',
    });
    // Names what reads from this table, so the message can also warn about values that will be
    // lost. Without readers, `emptied` is false and the filter below leaves it out of the message.
    const readers = findTableReaders(applicationListStore.getApplicationArray, id);
    const emptied = readers.length > 0 && t('alert.lost-values.readers', { $fields: readers.join(', ') });
    showActionSheetWithOptions(
      {
        ...choice,
        title: t('solutions.edit.delete-related-applications'),
        message: [converted, emptied].filter(Boolean).join('\n\n'),
        // It appears where "Delete Table" has just been pressed.
        followsPress: true,
      },
      (index) => {
        if (index === 0) void remove();
      },
    );
  };

  const check = async () => {
    if (refuseLast()) return;
    stores.solutionCurrentModalStore.closeModal();
    const answer = await withBusy(() => ApplicationService.isDeleteSafe(id), { applicationId: id });
    // Without an answer it is unknown whether other tables link here, so nothing is deleted.
    if (!answer) return;
    if (answer.linked_applications.length > 0) confirmLinked(answer.linked_applications);
    else await remove();
  };

  return () =>
    showActionSheetWithOptions(
      {
        ...choice,
        title: t('solutions.edit.delete-alert-title'),
        message: t('solutions.edit.delete-alert-message', { $app: name }),
      },
      (index) => {
        if (index === 0) void check();
      },
    );
}
