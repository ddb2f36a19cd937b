import { ApplicationService } from '@/api/ApplicationService';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';

export const NO_TABLES = 'No tables available';

/** Fetches an application and holds it. */
export async function getApplication(id: string): Promise<ApplicationModel> {
  const application = await ApplicationService.getApplicationById(id);
  getStores().applicationListStore.upsertApplication(application);
  return application;
}

/**
 * The application that a solution opens on: the one used last, else the given one, else its first. A link
 * to a record names the record's application, which then wins.
 */
export async function getInitApp(
  solutionId: string,
  applicationId: string | undefined,
  hasRecordId: boolean,
): Promise<ApplicationModel> {
  const { applicationListStore, localStorageStore } = getStores();
  const lastUsed = localStorageStore.localSolutionStorage[solutionId]?.applicationId;
  const wanted = hasRecordId ? applicationId : lastUsed || applicationId;
  if (wanted) return getApplication(wanted);
  const first = await SolutionTemplateService.getFirstApp(solutionId);
  if (!first) throw new Error(NO_TABLES);
  applicationListStore.upsertApplication(first);
  return first;
}

/** Loads the short list of the solution's applications. */
export async function getAppList(solutionId: string): Promise<void> {
  const { applicationListStore, solutionApplicationListStore } = getStores();
  try {
    solutionApplicationListStore.setAppList(solutionId, await SolutionTemplateService.getAppList(solutionId));
  } catch (error) {
    void ErrorReportingService.captureException(error, { solutionId });
    // Those that came with the workspace are better than a list that never fills.
    const known = applicationListStore.getApplicationArray.filter(({ solution }) => solution === solutionId);
    solutionApplicationListStore.setAppList(
      solutionId,
      known.map(({ id, name, order, hidden }) => ({ id, name, order, hidden })),
    );
  }
}

/** The application that a view works on. Call it inside `observer`. */
export function useCurrentApplication() {
  const { currentApplication } = useCurrentSolution();
  return { currentApplication, getApplication, getInitApp, getAppList };
}
