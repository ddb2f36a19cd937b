/*
 * Shows the menu of the report held in `reportToEditStore`: a name field for members who may edit
 * it, and the list of actions below. Renaming goes from the header or the keyboard through
 * `rename` to `saveAndClose`, which is given the same `onClose` as the cancel button. The actions
 * report back through `onLoading`, and the resulting `isActing` flag blocks renaming and covers
 * the menu while one runs.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getReportName } from '@/model/reports/getReportName';
import { getIsReportCanBeUpdate } from '@/report-engine/getIsReportCanBeUpdate';
import { useReport } from '@/report-engine/useReport';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { NameField } from '@/ui/inputs/NameField';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { ActionList } from './ActionList';
import { useReportName } from './useReportName';

/** The menu of one report in the list: rename, duplicate, delete and so on. */
export const EditReportModal = observer(function EditReportModal() {
  const { reportToEditStore } = useStores();
  const hide = () => reportToEditStore.setEditReportModalVisible(false);
  return (
    <ModalWrapper
      testId="edit-report-modal"
      isVisible={reportToEditStore.isEditReportModalVisible}
      onClose={hide}
      isDefaultPaddings={false}
    >
      <ReportMenu onClose={hide} />
    </ModalWrapper>
  );
});

const ReportMenu = observer(function ReportMenu({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { memberStore, reportListStore, reportToEditStore } = useStores();
  const { permissions } = useWorkspacePermissions();
  const { editReportName } = useReport();
  const { isEditReportModalVisible: isOpen, reportToEdit: report } = reportToEditStore;
  // Compares ids, not objects, so a report whose object was replaced in the list still counts as
  // listed.
  const isListed = reportListStore.reports.some(({ id }) => id === report.id);
  const name = getReportName(report);
  // Set by `ActionList`. While true, it deactivates the done button, removes the field's submit
  // handler, draws the loading overlay and holds back the notice about a deleted report.
  const [isActing, setIsActing] = useState(false);
  // During an action, it may be this member who deletes it.
  useDeletedNotice(!isOpen || isListed || isActing, name, onClose);
  // The name goes in twice: as the initial text and as the report's own name. Without the second,
  // the unchanged name would count as taken, since the report itself is in the list that is
  // searched.
  const { isValid, typedName, ...nameField } = useReportName(name, name);
  const { saveAndClose } = useSaveAndClose(onClose);
  const { currentMemberId, memberRole } = memberStore;
  // A lock outweighs every permission: for a locked report the right side is false whatever the
  // role. The result decides on the name field, the done button and the delete permission passed
  // to `ActionList`.
  const canEdit =
    !report.is_locked &&
    getIsReportCanBeUpdate(report, currentMemberId, memberRole, permissions.canEditReport);

  // When `typedName` is undefined, `save` returns without calling `editReportName`, so pressing
  // done on an untouched name sends no rename but still goes through `saveAndClose`.
  const rename = () => {
    const save = () => (typedName === undefined ? undefined : editReportName(report, typedName));
    void saveAndClose(save, { reportId: report.id });
  };

  return (
    <View style={{ minHeight: 0 }}>
      <ModalHeader
        hasTopBar
        title={t('reports.edit.title')}
        onCancel={onClose}
        rightComponent={canEdit ? 'done' : 'none'}
        isActiveRightComponent={isValid && !isActing}
        rightComponentAction={rename}
      />
      {canEdit ? (
        <>
          <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
            <NameField {...nameField} onSubmit={isActing ? undefined : rename} />
          </View>
          <ThinDivider />
        </>
      ) : null}
      <ActionList hasDeletePermission={canEdit} onLoading={setIsActing} />
      {isActing ? (
        <View style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}>
          <LoadingIndicator isLoading />
        </View>
      ) : null}
    </View>
  );
});
