import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import { useSolutionIdContext } from './SolutionIdContext';
import { useColorSchemeName } from './useColorSchemeName';
import { useStores } from './useStores';

/** The current solution, application and report. */
export function useCurrentSolution() {
  const plenxContext = useSolutionIdContext();
  const { applicationListStore, reportStore, solutionListStore, solutionStore } = useStores();
  const isLightTheme = useColorSchemeName() === 'light';

  const { mode, reportId, isReportLoading } = plenxContext;
  const isScreenMode = mode === 'screen';
  const isDrillInMode = mode === 'drillIn';
  const isModuleMode = mode === 'module' || isDrillInMode;
  const currentSolution = solutionListStore.currentSolution(plenxContext.solutionId);
  const currentApplication = applicationListStore.getCurrentApplication(plenxContext.applicationId);
  const adaptiveSolutionColor = adaptSolutionColor(currentSolution.logo_color, isLightTheme);
  const { mainSolutionId } = solutionStore;

  return {
    mode,
    isScreenMode,
    isModuleMode,
    isDrillInMode,
    depth: plenxContext.depth,
    widgetParams: plenxContext.widgetParams,
    isReportLoading,
    setIsReportLoading: plenxContext.setIsReportLoading,
    setSolutionId: plenxContext.setSolutionId,
    setReportId: plenxContext.setReportId,
    setApplicationId: plenxContext.setApplicationId,
    currentSolution,
    /** An empty string until the solution is loaded. */
    solutionId: currentSolution.id,
    adaptiveSolutionColor,
    mainSolutionColor: mainSolutionId
      ? adaptSolutionColor(solutionListStore.currentSolution(mainSolutionId).logo_color, isLightTheme)
      : adaptiveSolutionColor,
    reportId,
    currentReport: reportStore.getCurrentReport(reportId),
    currentApplication,
    /** An empty string until the application is loaded. */
    applicationId: currentApplication.id,
    isLoading: isScreenMode ? solutionStore.isLoading : !isModuleMode || isReportLoading,
    plenxContext,
  };
}
