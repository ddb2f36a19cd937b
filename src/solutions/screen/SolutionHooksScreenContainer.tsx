import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { RecordService } from '@/api/RecordService';
import { Modal } from '@/model/records/Modal';
import { ReportView } from '@/model/reports/ReportView';
import { useSetParams } from '@/navigation/useSetParams';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { statusBar } from '@/platform/statusBar';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { openRecordForm } from '@/ui/navigation/openRecordForm';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { usePlaceInAddress } from '@/ui/navigation/usePlaceInAddress';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatest } from '@/utils/useLatest';
import { useInitialPlenx } from './useInitialPlenx';
import { useLeaveDeletedApplication } from './useLeaveDeletedApplication';
import { useLeaveDeletedReport } from './useLeaveDeletedReport';
import { useLeaveDeletedSolution } from './useLeaveDeletedSolution';
import { useNewMatches } from './useNewMatches';
import { useSolutionRoute } from './useSolutionRoute';

/** The side effects of the solution screen. */
export const SolutionHooksScreenContainer = observer(function SolutionHooksScreenContainer() {
  useOpenEditSolutionModal();
  useOpenEditRecordModal();
  useFetchLimits();
  useSolutionStatusBar();
  useClearData();
  useInitialPlenx();
  useNewMatches();
  useLeaveDeletedApplication();
  useLeaveDeletedReport();
  useLeaveDeletedSolution();
  usePlaceInAddress();
  return null;
});

/** Opens the menu of a newly created solution, so that the member can name it. */
function useOpenEditSolutionModal() {
  const setParams = useSetParams('SolutionView');
  const { openEditModal } = useSolutionRoute().params;
  const { currentSolution, reportId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const isGrid = useStores().reportStore.getReportView(reportId) === ReportView.grid;
  const open = useLatest(() => {
    // Clear the parameter, so that the menu opens only once per navigation.
    setParams({ openEditModal: undefined });
    openSheet(Modal.editSolution, { solution: currentSolution, focusNameInput: true });
  });
  useEffect(() => {
    if (openEditModal && isGrid) open.current();
  }, [openEditModal, isGrid, open]);
}

/** Opens the record given by the route, as soon as its application is loaded. */
function useOpenEditRecordModal() {
  const { appId, recordId, commentId } = useSolutionRoute().params;
  const { applicationListStore } = useStores();
  const { currentSolution: solution, currentReport, plenxContext } = useCurrentSolution();
  const application = recordId && appId ? applicationListStore.applications.get(appId) : undefined;
  const isOpened = useRef(false);
  useEffect(() => {
    if (!application || !recordId || isOpened.current) return;
    isOpened.current = true;
    openRecordForm({ id: recordId }, application, solution, {
      plenxContext: { ...plenxContext, applicationId: application.id },
      currentReport,
      commentId,
    });
  }, [application, recordId, commentId, solution, currentReport, plenxContext]);
}

function useFetchLimits() {
  const { fieldLimitsStore } = useStores();
  const { applicationId } = useCurrentSolution();
  const isPreview = useIsViewOnly();
  useEffect(() => {
    if (fieldLimitsStore.limits || isPreview) return;
    RecordService.fetchFieldsLimit().then(fieldLimitsStore.setLimits, ErrorReportingService.captureException);
  }, [applicationId, fieldLimitsStore, isPreview]);
}

function useSolutionStatusBar() {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { logo_color } = useCurrentSolution().currentSolution;
  const color = isLightTheme ? logo_color : colors.materialColorPalette.colorSurface;
  useFocusEffect(useCallback(() => statusBar.setBackgroundColor(color), [color]));
}

function useClearData() {
  const { recordStore } = useStores();
  useEffect(() => () => recordStore.resetRelatedRecords(), [recordStore]);
}
