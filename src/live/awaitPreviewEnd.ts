import { when } from 'mobx';
import { getStores } from '@/stores/getStores';

/**
 * While a template is previewed, every request goes to the template's workspace: whatever renews the member's own waits
 * until the preview has ended.
 */
export async function awaitPreviewEnd(): Promise<void> {
  const { solutionTemplateStore } = getStores();
  await when(() => solutionTemplateStore.solutionTemplateId === '');
}
