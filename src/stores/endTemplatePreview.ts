import { AccountEntries } from '@/api/api';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from './getStores';

/**
 * Ends the preview of a solution template, if there is one: removes the template from the solutions, and sends
 * requests to the member's own workspace again.
 */
export async function endTemplatePreview(): Promise<void> {
  const { solutionListStore, solutionTemplateStore } = getStores();
  const templateId = solutionTemplateStore.solutionTemplateId;
  // If the app was closed during a preview, only this entry is left.
  await keyValueStore.removeItem(AccountEntries.template);
  if (!templateId) return;
  solutionTemplateStore.setSolutionTemplateId('');
  solutionListStore.deleteSolution(templateId);
}
