import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useSetParams } from '@/navigation/useSetParams';
import { useApplications } from '@/report-engine/useApplications';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { whileOpening } from '../../whileOpening';

/** Makes a table the current one, on the solution screen and in the list above it. Never rejects. */
export function useShowApplication() {
  const setParams = useSetParams('editSolution', 'applicationsList');
  const plenxContext = useSolutionIdContext();
  const { initApp } = useApplications();
  return async (application: ApplicationModel) => {
    plenxContext.setApplicationId(application.id);
    setParams({ plenxContext: { ...plenxContext, applicationId: application.id } });
    await whileOpening(application.id, () => initApp(application));
  };
}
