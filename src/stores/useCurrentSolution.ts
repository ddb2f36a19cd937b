import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import { deriveValue } from './deriveValue';
import { useSolutionIdContext } from './SolutionIdContext';
import { useColorSchemeName } from './useColorSchemeName';
import { useStores } from './useStores';

/**
 * The current solution, application and report. Its getters read the stores, so a component re-renders only when a value
 * that it reads changes. Where the id is enough, read `applicationId`, not `currentApplication`.
 */
export function useCurrentSolution() {
  const plenxContext = useSolutionIdContext();
  const { applicationListStore, reportStore, solutionListStore, solutionStore } = useStores();
  const isLightTheme = useColorSchemeName() === 'light';

  const { applicationId, isReportLoading, mode, reportId } = plenxContext;
  const isScreenMode = mode === 'screen';
  const isDrillInMode = mode === 'drillIn';
  const isModuleMode = mode === 'module' || isDrillInMode;
  const getColor = (solutionId: string) =>
    deriveValue(() =>
      adaptSolutionColor(solutionListStore.currentSolution(solutionId).logo_color, isLightTheme),
    );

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
    reportId,
    plenxContext,
    get currentSolution() {
      return solutionListStore.currentSolution(plenxContext.solutionId);
    },
    /** An empty string until the solution is loaded. */
    get solutionId() {
      return solutionListStore.currentSolution(plenxContext.solutionId).id;
    },
    get adaptiveSolutionColor() {
      return getColor(plenxContext.solutionId);
    },
    get mainSolutionColor() {
      return getColor(solutionStore.mainSolutionId || plenxContext.solutionId);
    },
    get currentReport() {
      return reportStore.getCurrentReport(reportId);
    },
    get currentApplication() {
      return applicationListStore.getCurrentApplication(applicationId);
    },
    /** An empty string until the application is loaded. */
    get applicationId() {
      return applicationListStore.applications.has(applicationId) ? applicationId : '';
    },
    get isLoading() {
      return isScreenMode ? solutionStore.isLoading : !isModuleMode || isReportLoading;
    },
  };
}
