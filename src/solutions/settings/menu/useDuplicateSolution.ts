/*
 * Sends the request for a copy, puts the result into the stores and swaps the current screen for
 * the copy's. `sendOnce` gets three callbacks: one sends the request, one looks for a copy that an
 * earlier attempt already made, and one gives such a copy the name entered now. The stores are
 * filled before the navigation. Errors are reported here and don't reach the caller.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import { SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { makeDictionary } from '@/utils/lists';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { findNewSolution } from '../../findNewSolution';

/**
 * Apart from `name`, the fields are spread unchanged into the request, so renaming one here also
 * renames it in what is sent.
 */
export interface CopyOptions {
  name: string;
  duplicate_records: boolean;
  duplicate_comments: boolean;
}

/** Copies the current solution and opens the copy. */
export function useDuplicateSolution() {
  const navigation = useNavigation();
  const { accountStore, applicationListStore, solutionListStore } = useStores();
  const { solutionId } = useCurrentSolution();
  const [isDuplicating, setIsDuplicating] = useState(false);
  // A copy that was already listed is not the result of this one's first attempt.
  const [listed] = useState(() => new Set(solutionListStore.solutionsById.keys()));
  return {
    isDuplicating,
    duplicate: useOneAtATime(async ({ name, ...contents }: CopyOptions) => {
      setIsDuplicating(true);
      try {
        // The key holds the solution's id and the two switches but not the name, for example `copy
        // of solution 5 {"duplicate_records":true,"duplicate_comments":false}`. Attempts that
        // differ only in their name therefore share a key; the name is passed separately as the
        // last argument.
        const { solution, applications } = await sendOnce(
          `copy of solution ${solutionId} ${JSON.stringify(contents)}`,
          {
            send: () =>
              SolutionService.duplicateSolution(solutionId, {
                ...contents,
                name,
                account: accountStore.accountId,
                solution: solutionId,
              }),
            async findDone(sent, _before, alerts) {
              // Compares with the name that was sent, which may differ from the one entered now.
              // When nothing is found, the empty result is passed on by `copy &&`.
              const copy = await findNewSolution(listed, (found) => found.name === sent.name, alerts);
              // The screen of the solution loads its tables.
              return copy && { solution: copy, applications: [] };
            },
            async change({ solution: copy, ...others }) {
              // `name` is the one from the current call. The fields returned by the server are
              // spread last and so win over those of the found copy.
              return {
                ...others,
                solution: { ...copy, ...(await SolutionService.setSolutionField(copy.id, { name })) },
              };
            },
          },
          { name },
        );
        // Stored before navigating, so that the copy is already listed when its screen opens.
        solutionListStore.upsertSolution(solution);
        applicationListStore.upsertApplications(makeDictionary(applications, 'id'));
        // Replace the menu's screen with the copy, so that "back" returns to the original solution.
        navigation.dispatch(
          StackActions.replace(SolutionScreens.solutionView, { mainSolutionId: solution.id }),
        );
      } catch (error) {
        void ErrorReportingService.captureException(error, { solutionId });
      } finally {
        // Runs after success and failure alike; otherwise the modal would keep showing its loader.
        setIsDuplicating(false);
      }
    }),
  };
}
