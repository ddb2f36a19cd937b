import { SolutionService } from '@/api/SolutionService';
import { horizontalPickerColors } from '@/model/colors/horizontalPickerColors';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { useOneAtATime } from '@/utils/useOneAtATime';

/** Creates a solution with a random icon and colour, and opens it with its menu. */
export function useCreateBlankSolution() {
  const { applicationListStore, solutionListStore } = useStores();
  return useOneAtATime(() =>
    withBusy(async () => {
      // Otherwise, it would be created in the workspace of the previewed template.
      await endTemplatePreview();
      const { solutionIcons } = await import('@/ui/icons/solutionIcons');
      const color = pickOne(horizontalPickerColors).toUpperCase();
      const { applications, ...solution } = await SolutionService.createSolution(
        color,
        pickOne([...solutionIcons.keys()]),
      );
      solutionListStore.upsertSolution(solution);
      if (applications[0]) applicationListStore.upsertApplication(applications[0]);
      navigate(SolutionScreens.solutionView, { mainSolutionId: solution.id, openEditModal: true });
    }),
  );
}

function pickOne<T>(list: readonly T[]): T {
  return list[Math.floor(Math.random() * list.length)]!;
}
