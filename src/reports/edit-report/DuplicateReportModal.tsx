/*
 * Shows a sheet in which a member names the copy of the report held in `reportToEditStore`, and
 * then has that copy made. The outer component decides from two stores whether the sheet is
 * visible and supplies `hide`. The inner one takes a suggested name, lets `useReportName` check
 * what is typed, and on the header's button passes the result to `duplicateReport` through
 * `saveAndClose`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { getReportName } from '@/model/reports/getReportName';
import { useStores } from '@/stores/useStores';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { NameField } from '@/ui/inputs/NameField';
import { ThinDivider } from '@/ui/lists/dividers';
import { Duplicated } from '@/ui/sheets/Duplicated';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { getUniqueCopyName } from '@/utils/copyNames';
import { useDuplicateReport } from './useDuplicateReport';
import { useReportName } from './useReportName';

/** Asks for the name of a report's copy. */
export const DuplicateReportModal = observer(function DuplicateReportModal() {
  const { reportStore, reportToEditStore } = useStores();
  // Closing makes `switchReports` the current modal instead of clearing it, so leaving this sheet
  // leads to that one.
  const hide = () => reportStore.handleModal(Modal.switchReports);
  // Both conditions matter: as long as the edit modal still counts as visible, this sheet stays
  // hidden even if `currentModal` already names it, so the two never show together.
  const isVisible =
    reportStore.currentModal === Modal.duplicateReport && !reportToEditStore.isEditReportModalVisible;

  return (
    <ModalWrapper
      testId="duplicate-report-modal"
      isVisible={isVisible}
      onClose={hide}
      isDefaultPaddings={false}
    >
      <DuplicateNameInput onClose={hide} />
    </ModalWrapper>
  );
});

const DuplicateNameInput = observer(function DuplicateNameInput({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { reportListStore, reportToEditStore } = useStores();
  const { reportToEdit: report } = reportToEditStore;
  const duplicateReport = useDuplicateReport();
  const { saveAndClose } = useSaveAndClose(onClose);
  // The initializer runs once per mount, so the suggestion stays the same when the list changes
  // later, for example when the new copy itself joins `reports`. Computed on every render, it
  // could move on to yet another name.
  const [copyName] = useState(() =>
    getUniqueCopyName(
      getReportName(report),
      reportListStore.reports.map(({ label }) => label),
      t('common.copy'),
    ),
  );
  // `isValid` and `noteSent` are taken out because the rest is spread into `NameField`;
  // `nameField.name` also feeds the preview above the input.
  const { isValid, noteSent, ...nameField } = useReportName(copyName);
  const submit = () => {
    noteSent();
    void saveAndClose(() => duplicateReport(report, nameField.name), { reportId: report.id });
  };
  return (
    <View>
      <ModalHeader
        hasTopBar
        title={t('reports.edit.duplicate')}
        onCancel={onClose}
        rightComponent="done"
        isActiveRightComponent={isValid}
        rightComponentAction={submit}
      />
      <ThinDivider />
      <Duplicated title={getReportName(report)} duplicatedTitle={nameField.name} />
      <View style={{ paddingHorizontal: 16, paddingBottom: 24 }}>
        <NameField {...nameField} />
      </View>
    </View>
  );
});
