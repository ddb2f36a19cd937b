/*
 * Sends the move of the edited table to the server, then updates the remembered tables of both
 * solutions and replaces the screen with the target solution. The work runs inside `saveAndClose`,
 * which gets the closing of the modal as its callback, and inside `withBusy`.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { AlertOption } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { sendOnce } from '@/api/sendOnce';
import { useTranslation } from '@/i18n/useTranslation';
import { SolutionScreens } from '@/navigation/routes';
import { removeTable } from '@/stores/noticeDeleted';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { tell } from '@/ui/feedback/tell';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { isMovable } from './isMovable';

/** Moves the edited table to another solution and opens it there. */
export function useMoveApplication() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { localStorageStore, solutionApplicationListStore, solutionCurrentModalStore, solutionStore } =
    useStores();
  const { solutionId } = useCurrentSolution();
  const { id } = solutionStore.editableApplication;
  const { saveAndClose } = useSaveAndClose(solutionCurrentModalStore.closeModal);
  return async (targetId: string) => {
    // Asked at the moment of the move, because the list of tables may have changed since the sheet
    // was opened.
    if (!isMovable(solutionId)) {
      tell(t('common.warning'), t('solutions.edit.tooltip-move-application-message'));
      return;
    }
    await withBusy(() =>
      saveAndClose(
        async () => {
          const move = {
            send: () => ApplicationService.moveApplicationToSolution(id, targetId),
            // Tells whether the move has already taken effect: the table is fetched, and only if
            // it now belongs to the requested solution is a result returned. If it is still in the
            // old one, the result is undefined.
            async findDone(sent: { targetId: string }, _before: undefined, alerts?: AlertOption) {
              const application = await ApplicationService.findApplication(id, alerts);
              return application?.solution === sent.targetId ? { application } : undefined;
            },
          };
          await removeTable(id, solutionId, () => sendOnce(`move of application ${id}`, move, { targetId }));
          await localStorageStore.setHistoryData(targetId, id);
          // Excludes the moved table, which the list may still contain. If it was the only one,
          // nothing is stored for the old solution.
          const remaining = solutionApplicationListStore
            .orderedAppList(solutionId)
            .find((item) => item.id !== id);
          if (remaining) await localStorageStore.setHistoryData(solutionId, remaining.id);
          navigation.dispatch(
            StackActions.replace(SolutionScreens.solutionView, { mainSolutionId: targetId }),
          );
        },
        { applicationId: id },
      ),
    );
  };
}
