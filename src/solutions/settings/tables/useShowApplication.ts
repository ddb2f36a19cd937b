import { useNavigation } from '@react-navigation/native';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useApplications } from '@/report-engine/useApplications';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Makes a table the current one, on the solution screen and in the list above it. */
export function useShowApplication() {
  const navigation = useNavigation();
  const plenxContext = useSolutionIdContext();
  const { initApp } = useApplications();
  return async (application: ApplicationModel) => {
    plenxContext.setApplicationId(application.id);
    navigation.setParams({ plenxContext: { ...plenxContext, applicationId: application.id } } as never);
    await initApp(application);
  };
}
