import { getStores } from './getStores';

/**
 * Whether a table takes anything. The stores still have those of a deleted solution, and of one to which the member has lost
 * access. Call it in an observer.
 */
export function hasTable(applicationId: string): boolean {
  const { applicationListStore, solutionListStore } = getStores();
  const application = applicationListStore.applications.get(applicationId);
  return application !== undefined && !solutionListStore.solutionsById.get(application.solution)?.delete_date;
}
