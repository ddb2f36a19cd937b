import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { getReportName } from '@/model/reports/getReportName';
import type { ReportModel } from '@/model/reports/ReportModel';
import { Alert } from '@/platform/Alert';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useActionSheet } from '@/platform/useActionSheet';
import { useReport } from '@/report-engine/useReport';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useLeaveSheets } from '@/ui/hooks/useLeaveSheets';
import { DuplicateIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  hasDeletePermission: boolean;
  /** Called when an action starts and when it ends. */
  onLoading: (isLoading: boolean) => void;
}

/** Two sheets cannot be open at once: wait for this one's closing animation before the next one opens. */
const HIDING_TIME = 500;

/** Every table keeps a view that all members see. */
function isRemovable({ id, application, private_member: owner }: ReportModel): boolean {
  const isOtherShared = (other: ReportModel) =>
    other.id !== id && other.application === application && !other.private_member;
  return Boolean(owner) || getStores().reportListStore.reports.some(isOtherShared);
}

export const ActionList = observer(function ActionList({ hasDeletePermission, onLoading }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { reportStore, reportToEditStore } = useStores();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const leaveSheets = useLeaveSheets();
  const deleteReport = useDeleteReport(onLoading);
  const { reportToEdit: report } = reportToEditStore;
  const canDelete = hasDeletePermission && isRemovable(report);

  const openDuplicate = () => {
    reportToEditStore.setEditReportModalVisible(false);
    setTimeout(() => reportStore.handleModal(Modal.duplicateReport), HIDING_TIME);
  };
  return (
    <View style={{ padding: 16 }}>
      <ActionListItem
        testID="duplicate-report"
        item={{
          title: t('reports.edit.duplicate'),
          icon: <DuplicateIcon size={20} fill={adaptiveSolutionColor} />,
          onPress: () => leaveSheets(openDuplicate),
        }}
      />
      {canDelete ? (
        <>
          <ThinDivider style={{ marginVertical: 8 }} />
          <ActionListItem
            testID="delete-report"
            item={{
              title: t('reports.edit.delete'),
              icon: <RemoveIcon size={20} fill={colors.main.error} />,
              activeColor: colors.main.error,
              onPress: deleteReport,
            }}
          />
        </>
      ) : null}
    </View>
  );
});

function useDeleteReport(onLoading: Props['onLoading']) {
  const { t } = useTranslation();
  const { memberStore, reportListStore, reportToEditStore } = useStores();
  const { showActionSheetWithOptions } = useActionSheet();
  const { deleteReport } = useReport();
  const { switchReport } = useSwitchReport();
  const { reportId } = useCurrentSolution();
  const { reportToEdit: report } = reportToEditStore;

  const remove = async () => {
    const others = reportListStore.reports.filter(({ id }) => id !== report.id);
    const next = others.find(({ private_member: owner }) => !owner || owner === memberStore.currentMemberId);
    // Others may have deleted views since the menu was opened.
    if (!next || !isRemovable(report)) {
      Alert.alert(t('common.warning'), t('reports.edit.delete-error'), [{ text: t('common.cancel') }], {
        cancelable: true,
      });
      return;
    }
    onLoading(true);
    try {
      if (report.id === reportId) await switchReport(next, false);
      await deleteReport(report.id);
      reportToEditStore.setEditReportModalVisible(false);
    } catch (error) {
      void ErrorReportingService.captureException(error, { reportId: report.id });
    } finally {
      onLoading(false);
    }
  };

  return () =>
    showActionSheetWithOptions(
      {
        title: t('reports.edit.delete-alert-title'),
        message: t('reports.edit.delete-alert-message', { $report: getReportName(report) }),
        options: [t('reports.edit.delete'), t('common.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (index) => {
        if (index === 0) void remove();
      },
    );
}
