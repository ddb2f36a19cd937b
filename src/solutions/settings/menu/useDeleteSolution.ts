/*
 * Supplies the title, the busy flag and the confirmation for deleting the current solution.
 * `confirmDelete` opens an action sheet whose first option starts `deleteSolution`. That removes
 * the favourite, moves the solution to the bin, leaves the screen and closes the menu, in this
 * order; an error skips the steps still to come and is reported.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FavoriteService } from '@/api/FavoriteService';
import { useTranslation } from '@/i18n/useTranslation';
import { asQuestion } from '@/i18n/writing';
import { StarredModel } from '@/model/solutions/StarredModel';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useActionSheet } from '@/platform/useActionSheet';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { addOrRemoveFavorite } from '@/ui/favorites/addOrRemoveFavorite';
import { useRecycleBin } from './useRecycleBin';

/** Moves the solution to the recycle bin, once the member has confirmed it. */
export function useDeleteSolution() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { solutionCurrentModalStore, solutionListStore } = useStores();
  const { currentSolution, solutionId } = useCurrentSolution();
  const { showActionSheetWithOptions } = useActionSheet();
  const { deleteSolutionToRecycleBin } = useRecycleBin();
  const [isDeleting, setIsDeleting] = useState(false);

  const deleteSolution = async () => {
    setIsDeleting(true);
    try {
      // The favourite goes first, while the solution is still in place. If this call rejects, the
      // solution isn't moved to the bin.
      if (solutionListStore.isFavorite(solutionId)) {
        await addOrRemoveFavorite(solutionId, StarredModel.solution, FavoriteService.Action.remove);
      }
      await deleteSolutionToRecycleBin(solutionId);
      // Reached only after the deletion has resolved, so a failure leaves the member on the same
      // screen with the menu as it was.
      navigation.goBack();
      navigate(GeneralScreen.solutionStack);
      solutionCurrentModalStore.closeModal();
    } catch (error) {
      void ErrorReportingService.captureException(error, { solutionId });
    } finally {
      setIsDeleting(false);
    }
  };

  // The general word for a solution. It fills the button's title, and replaces the name in the
  // question when the solution's name is empty.
  const solution = t('solution-edit.solution');
  const title = t('solution-edit.delete-sol', { $i: solution });
  return {
    title,
    isDeleting,
    confirmDelete: () =>
      showActionSheetWithOptions(
        {
          title: asQuestion(t('solution-edit.delete-sol', { $i: currentSolution.name || solution })),
          message: t('solution-edit.delete-solution-alert-description'),
          options: [title, t('common.cancel')],
          cancelButtonIndex: 1,
          destructiveButtonIndex: 0,
        },
        (index) => {
          // Matches the order of `options`: 0 is the delete button and 1 is cancel. Reordering
          // them means changing this check and both button indexes together.
          if (index === 0) void deleteSolution();
        },
      ),
  };
}
