import { ApplicationService } from '@/api/ApplicationService';
import { i18n } from '@/i18n/i18n';
import { watchScreen } from '@/navigation/watchScreen';
import { DeletedError } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { storeApplication } from '@/stores/storeApplication';
import { withBusy } from '@/stores/withBusy';
import { openRecordForm } from './openRecordForm';

type Parameters = globalThis.Parameters<typeof openRecordForm>;

/**
 * Opens a record from anywhere in the workspace, also of an application that has been created since it was loaded. Says so
 * when somebody has deleted the application, or the member has lost access to it.
 */
export async function openRecordOf(
  applicationId: string,
  record: Parameters[0],
  options?: Parameters[3],
): Promise<void> {
  const { applicationListStore, solutionListStore } = getStores();
  const load = async () => {
    const found = await ApplicationService.findApplication(applicationId);
    if (!found)
      throw new DeletedError({ key: applicationId, name: record.title || i18n.t('record.default-title') });
    storeApplication(found);
    return found;
  };
  const isStillHere = watchScreen();
  const application = applicationListStore.applications.get(applicationId) ?? (await withBusy(load));
  if (!application || !isStillHere()) return;
  // The tables of members and teams belong to no solution.
  const { solutionsById, currentSolution } = solutionListStore;
  const solution = solutionsById.get(application.solution);
  openRecordForm(
    record,
    application,
    solution ?? currentSolution(options?.plenxContext?.solutionId ?? ''),
    options,
  );
}
