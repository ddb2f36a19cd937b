import { AccountEntries } from '@/api/api';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from './getStores';

/**
 * Ends the preview of a solution template, if there is one: requests go to the member's own workspace
 * again, and the template no longer stands among its solutions.
 */
export async function endTemplatePreview(): Promise<void> {
  const { solutionListStore, solutionTemplateStore } = getStores();
  const templateId = solutionTemplateStore.solutionTemplateId;
  // A preview that the app did not survive leaves only this entry.
  await keyValueStore.removeItem(AccountEntries.template);
  if (!templateId) return;
  solutionTemplateStore.setSolutionTemplateId('');
  solutionListStore.deleteSolution(templateId);
}
