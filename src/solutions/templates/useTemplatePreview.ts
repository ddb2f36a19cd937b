import { AccountEntries } from '@/api/api';
import type { SolutionTemplateModel } from '@/api/SolutionTemplateService';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { useStores } from '@/stores/useStores';
import { finishTurns } from '@/utils/inTurn';

/** Opens a template on the solution screen, with data from the template's workspace. */
export function useTemplatePreview() {
  const { solutionListStore, solutionTemplateStore } = useStores();
  return async (template: SolutionTemplateModel) => {
    try {
      await endTemplatePreview();
      // From here on, every request goes to the template's workspace, also those of changes that are still being saved.
      await finishTurns();
      await keyValueStore.setItem(AccountEntries.template, template.account);
      solutionTemplateStore.setSolutionTemplateId(template.id);
      solutionListStore.upsertSolution({
        ...template,
        permissions: { level: PermissionsLevel.PrivateToMe, members: [], teams: [], owners: [] },
      });
      navigate(SolutionScreens.solutionView, { mainSolutionId: template.id });
    } catch (error) {
      void ErrorReportingService.captureException(error, { templateId: template.id });
    }
  };
}
