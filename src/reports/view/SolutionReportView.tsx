import { NavigationRouteContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ReportView } from '@/model/reports/ReportView';
import { viewKindOf } from '@/model/reports/viewKinds';
import { useSpotlightUpdate } from '@/report-engine/useSpotlightUpdate';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { AddNew, AddNewContainer } from '@/ui/buttons/floatingAddButton';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useNavigateCreateRecord } from '@/ui/navigation/useNavigateCreateRecord';
import { useLocation } from '../settings/useLocation';
import { getReportViewContainer, type ReportViewProps } from './getReportViewContainer';
import { useReloadAfterEditing } from './useReloadAfterEditing';

const styles = StyleSheet.create({ container: { flex: 1, minHeight: 0 } });

/** On a map without a location field, a new record could not be shown. */
export function addRecordExtraCondition(view: ReportView, locationSlug: string | null): boolean {
  return view !== ReportView.map || Boolean(locationSlug);
}

/** The current report in its view kind, with the "add record" button on top. */
export const SolutionReportView = observer(function SolutionReportView() {
  const [{ height }, onLayout] = useComponentSize();
  const { reportStore } = useStores();
  const { isScreenMode, isDrillInMode, isReportLoading, reportId } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const { locationSlug } = useLocation();
  useSpotlightUpdate();
  useReloadAfterEditing();
  const ownAddRecord = useRef<() => void>(undefined);
  const params = useContext(NavigationRouteContext)?.params as { hideApplications?: boolean } | undefined;

  const view = reportStore.getReportView(reportId);
  const ReportBody = getReportViewContainer(view);
  const canAddRecord =
    (isScreenMode || (isDrillInMode && !isReportLoading)) &&
    viewKindOf(view).takesNewRecords &&
    !params?.hideApplications &&
    addRecordExtraCondition(view, locationSlug) &&
    permissions.canAddRecord;

  return (
    <View onLayout={onLayout} style={styles.container}>
      <ReportBody height={Number(height)} ownAddRecord={ownAddRecord} />
      {canAddRecord ? <AddRecordButton ownAddRecord={ownAddRecord} /> : null}
    </View>
  );
});

const AddRecordButton = observer(function AddRecordButton({
  ownAddRecord,
}: Pick<ReportViewProps, 'ownAddRecord'>) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor, mainSolutionColor, isDrillInMode, ...current } = useCurrentSolution();
  const { handleNavigateCreateRecord } = useNavigateCreateRecord();
  const color = isDrillInMode ? mainSolutionColor : adaptiveSolutionColor;
  const addRecord = () =>
    handleNavigateCreateRecord({
      applicationId: current.applicationId,
      solution: current.currentSolution,
      currentReport: current.currentReport,
      linkedApplicationId: '',
    });
  // The button's name in the touch breadcrumbs of error reports.
  const touchLabel = { 'sentry-label': 'CreateSolutionRecordButton' };
  return (
    <AddNewContainer isDrillInMode={isDrillInMode}>
      <AddNew
        testID="add-new-record-icon"
        accessibilityLabel={t('accessibility.add-record')}
        color={color}
        // There is no form before the table has loaded.
        disabled={!current.applicationId}
        onPress={() => (ownAddRecord.current ?? addRecord)()}
        {...touchLabel}
      />
    </AddNewContainer>
  );
});
