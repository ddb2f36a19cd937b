import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { RecordService } from '@/api/RecordService';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { Modal } from '@/model/records/Modal';
import { getReportName } from '@/model/reports/getReportName';
import { ReportView } from '@/model/reports/ReportView';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { useSetParams } from '@/navigation/useSetParams';
import { Alert } from '@/platform/Alert';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { statusBar } from '@/platform/statusBar';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import { isOwnRemoval, tellNoticed } from '@/stores/noticeDeleted';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { openRecordForm } from '@/ui/navigation/openRecordForm';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { usePlaceInAddress } from '@/ui/navigation/usePlaceInAddress';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatest } from '@/utils/useLatest';
import { useSwitchApplication } from '../strip/useSwitchApplication';
import { useInitialPlenx } from './useInitialPlenx';
import { useNewMatches } from './useNewMatches';
import { useSolutionRoute } from './useSolutionRoute';
import { useTellNoTables } from './useTellNoTables';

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

/**
 * When the open table is deleted by someone else, or moved to another solution, says so and switches to the first remaining
 * one, if there is one.
 */
function useLeaveDeletedApplication() {
  const { applicationListStore, solutionApplicationListStore, solutionListStore, solutionStore } =
    useStores();
  const { applicationId, solutionId } = useSolutionIdContext();
  const switchApplication = useSwitchApplication();
  const application = applicationListStore.applications.get(applicationId);
  // Who was disconnected while it was moved only sees that it belongs to another solution.
  const isElsewhere =
    application !== undefined &&
    application.solution !== solutionId &&
    solutionListStore.solutionsById.has(application.solution);
  // The stores have the reports of another solution that was opened above this one, which loads again on return.
  const isLoaded = !solutionStore.isLoading && solutionStore.mainSolutionId === solutionId;
  const isGone = isLoaded && applicationId !== '' && (!application || isElsewhere);
  const nextId = isGone
    ? solutionApplicationListStore.orderedAppList(solutionId).find(({ id }) => id !== applicationId)?.id
    : undefined;
  const solution = solutionListStore.solutionsById.get(solutionId);
  // Who leaves the workspace, or loses the solution as a whole, reads nothing here.
  const isEmpty =
    isGone &&
    !nextId &&
    solution !== undefined &&
    !solution.delete_date &&
    solutionApplicationListStore.dictionary.has(solutionId);
  const lastName = useRef('');
  const name = application?.name;
  useEffect(() => {
    if (name) lastName.current = name;
  }, [name]);
  const leave = useLatest((id: string) => {
    // Empty when the solution has been opened on a table that was gone already.
    if (lastName.current && !isOwnRemoval(applicationId, solutionId)) tellNoticed(lastName.current);
    void switchApplication(id);
  });
  const tellNoTables = useLatest(useTellNoTables());
  useEffect(() => {
    if (nextId) leave.current(nextId);
    else if (isEmpty) tellNoTables.current();
  }, [nextId, isEmpty, leave, tellNoTables]);
}

/**
 * When someone else deletes the open view or makes it private, says so and shows the first one that remains. Without one, the
 * table opens again, and the member gets a view of their own.
 */
function useLeaveDeletedReport() {
  const { reportListStore, reportStore, solutionStore } = useStores();
  const { applicationId, reportId } = useSolutionIdContext();
  const { switchReport } = useSwitchReport();
  const switchApplication = useSwitchApplication();
  const leave = useLatest(() => {
    const [next] = [...reportListStore.publicReports, ...reportListStore.privateReports];
    tellNoticed(getReportName(reportStore.getCurrentReport(reportId)));
    void (next ? switchReport(next, false) : switchApplication(applicationId));
  });
  useEffect(
    () =>
      reaction(
        () => {
          const { reports } = reportListStore;
          const isOpen =
            !solutionStore.isLoading &&
            reportStore.getCurrentReport(reportId).application === applicationId &&
            (reports[0]?.application ?? applicationId) === applicationId;
          if (!isOpen) return undefined;
          if (reports.some(({ id }) => id === reportId)) return 'listed';
          return reports.length > 0 ? 'gone' : 'empty';
        },
        (state, before) => {
          // The list is also empty when it could not be loaded.
          if (state === 'gone' || (state === 'empty' && before === 'listed')) leave.current();
        },
      ),
    [applicationId, reportId, leave, reportListStore, reportStore, solutionStore],
  );
}

/**
 * Says so when someone else deletes the open solution, or takes the member's access away. Members who delete it
 * themselves leave it right away.
 */
function useLeaveDeletedSolution() {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const { membersById } = useStores().memberStore;
  const { name, delete_date, access_removed_by: remover } = useCurrentSolution().currentSolution;
  const isGone = isFocused && Boolean(delete_date);
  const getText = () => {
    if (remover === undefined) return t('solution-edit.deleted-by-others', { $solutionName: name });
    if (remover === null) return t('solution-edit.no-longer-available', { $name: name });
    const member = membersById.get(remover);
    const user = member ? getShownName(member) : t('notifications.unknown-actor');
    return t('notifications.message.removed-access', { $user: user, $solution: name });
  };
  const tell = useLatest(() => {
    Alert.alert(t('common.warning'), getText(), [
      { text: t('solutions.edit.exit-solution'), onPress: () => navigate(GeneralScreen.solutionStack) },
    ]);
  });
  useEffect(() => {
    if (isGone) tell.current();
  }, [isGone, tell]);
}

function useClearData() {
  const { recordStore } = useStores();
  useEffect(() => () => recordStore.resetRelatedRecords(), [recordStore]);
}
