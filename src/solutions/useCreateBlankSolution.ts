/*
 * Creates a solution on the server and opens it. The random colour and icon double as a
 * fingerprint: together with the ids known beforehand, they let findDone recognise a solution that
 * was created already. The preview has to end first, and the solution is stored before its screen
 * opens.
 */
import { sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import { horizontalPickerColors } from '@/model/colors/horizontalPickerColors';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { getStores } from '@/stores/getStores';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { findNewSolution } from './findNewSolution';

/** Creates a solution with a random icon and colour. */
function createBlankSolution() {
  return sendOnce(
    'blank solution',
    {
      // The ids are copied into a Set, so solutions added to the store later don't count as known.
      async getBefore() {
        const { solutionIcons } = await import('@/ui/icons/solutionIcons');
        return {
          ids: new Set(getStores().solutionListStore.solutionsById.keys()),
          color: pickOne(horizontalPickerColors).toUpperCase(),
          icon: pickOne([...solutionIcons.keys()]),
        };
      },
      send: (_values, { color, icon }) => SolutionService.createSolution(color, icon),
      async findDone(_values, { ids, color, icon }, alerts) {
        // Compares exactly, so the case of the colour matters: getBefore puts it in upper case
        // before it is sent.
        const isSent = ({ logo_color, logo_icon }: SolutionModel) =>
          logo_color === color && logo_icon === icon;
        const solution = await findNewSolution(ids, isSent, alerts);
        // The screen of the solution loads its table.
        return solution && { ...solution, applications: [] };
      },
    },
    {},
  );
}

/** Creates a solution, and opens it with its menu. */
export function useCreateBlankSolution() {
  const { applicationListStore, solutionListStore } = useStores();
  return useOneAtATime(() =>
    withBusy(async () => {
      // Otherwise, it would be created in the workspace of the previewed template.
      await endTemplatePreview();
      // Only the rest goes to the solution store. A solution from findDone has an empty list, so
      // no application is stored for it.
      const { applications, ...solution } = await createBlankSolution();
      solutionListStore.upsertSolution(solution);
      if (applications[0]) applicationListStore.upsertApplication(applications[0]);
      navigate(SolutionScreens.solutionView, { mainSolutionId: solution.id, openEditModal: true });
    }),
  );
}

/**
 * The list must not be empty: index 0 would then give undefined, which the ! hides from the type
 * checker. With four items, a random 0.99 gives index 3.
 */
function pickOne<T>(list: readonly T[]): T {
  return list[Math.floor(Math.random() * list.length)]!;
}
