/*
 * Asks for a copy's name and whether to take the records along, then creates the copy and shows
 * it. The form holds the input and passes it to a hook, which checks for room, sends the request,
 * puts the new table and its reports into the stores and only then shows the table. The source is
 * the shared editable table, so that must be set before the dialog mounts.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { ApplicationService } from '@/api/ApplicationService';
import { sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { NameField } from '@/ui/inputs/NameField';
import { Switch } from '@/ui/inputs/Switch';
import { ThinDivider } from '@/ui/lists/dividers';
import { Duplicated } from '@/ui/sheets/Duplicated';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { getUniqueCopyName } from '@/utils/copyNames';
import { findNewApplication } from '../../findNewApplication';
import { tellIfFull } from '../../strip/useAddApplication';
import { useApplicationName } from './useApplicationName';
import { useShowApplication } from './useShowApplication';

/** Asks for the name of the table's copy, and whether to include the records. */
export const DuplicateApplicationModal = observer(function DuplicateApplicationModal() {
  const { solutionCurrentModalStore } = useStores();
  // Cancelling goes back to the table's menu, whereas the saving path is given `closeModal`
  // instead.
  const close = () => solutionCurrentModalStore.setCurrentModal(Modal.editApplication);
  return (
    <ModalWrapper testId="duplicate-application-modal" isVisible onClose={close} isDefaultPaddings={false}>
      <DuplicateApplication onCancel={close} />
    </ModalWrapper>
  );
});

const DuplicateApplication = observer(function DuplicateApplication({ onCancel }: { onCancel: () => void }) {
  const { t } = useTranslation();
  const { applicationListStore, solutionStore } = useStores();
  const { solutionId } = useCurrentSolution();
  const { name: sourceName } = solutionStore.editableApplication;
  // The suggestion is worked out once, on mount, so it doesn't change under the member when the
  // list of tables does. Only names in this solution count as taken; a table of the same name in
  // another solution is ignored.
  const [copyName] = useState(() => {
    const names = applicationListStore.getApplicationArray
      .filter((application) => application.solution === solutionId)
      .map((application) => application.name);
    return getUniqueCopyName(sourceName, names, t('common.copy'));
  });
  const [includeRecords, setIncludeRecords] = useState(true);
  // `isValid` and `noteSent` are taken out because the rest is spread onto the name field as its
  // props.
  const { isValid, noteSent, ...nameField } = useApplicationName(copyName, undefined, includeRecords);
  const duplicate = useDuplicateApplication();
  const submit = () => {
    noteSent();
    void duplicate(nameField.name, includeRecords);
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('solutions.edit.duplicate')}
        onCancel={onCancel}
        rightComponent="done"
        isActiveRightComponent={isValid}
        rightComponentAction={submit}
      />
      <ThinDivider />
      <Duplicated title={sourceName} duplicatedTitle={nameField.name} titleApplication />
      <View style={{ paddingHorizontal: 16, paddingBottom: 16, gap: 16 }}>
        <NameField testID="edit-dublicate-name-application" {...nameField} />
        <Switch
          testID="records-switch"
          label={t('solutions.edit.include-records')}
          value={includeRecords}
          onChange={setIncludeRecords}
        />
      </View>
    </>
  );
});

function useDuplicateApplication() {
  const stores = useStores();
  const { solutionId } = useCurrentSolution();
  const showApplication = useShowApplication();
  // The id is taken while rendering, so the running request keeps its source even if another table
  // becomes the editable one.
  const { id: sourceId } = stores.solutionStore.editableApplication;
  const { saveAndClose } = useSaveAndClose(stores.solutionCurrentModalStore.closeModal);
  const { solutionApplicationListStore } = stores;
  // A copy that was already listed is not the result of this one's first attempt.
  const [listed] = useState(
    () => new Set(solutionApplicationListStore.appList(solutionId).map(({ id }) => id)),
  );
  return async (copyName: string, includeRecords: boolean) => {
    // A full solution ends the attempt before anything is sent, and the dialog stays open with its
    // input.
    if (tellIfFull(solutionId)) return;
    const duplicateAndShow = async () => {
      // The key holds the source and the choice about records, but not the name. Copies with and
      // without records are therefore different requests, while a new name alone keeps the key and
      // can be applied to an existing copy by `change` below.
      const answer = await sendOnce(
        `copy of application ${sourceId} ${includeRecords ? 'with' : 'without'} records`,
        {
          send: () => ApplicationService.duplicateApplication(sourceId, copyName, includeRecords),
          async findDone(sent, _before, alerts) {
            // Looks for the result of an attempt whose answer didn't arrive, using the name sent
            // and the ids listed on mount. If no table is found, the empty result is returned and
            // no reports are loaded.
            const application = await findNewApplication(solutionId, listed, sent.copyName, alerts);
            return (
              application && {
                application,
                reports: await SolutionService.getReportsByApplication(application.id, alerts),
              }
            );
          },
          // Renames the copy instead of making a second one. Without a new name the current one is
          // sent again, and the reports pass through unchanged.
          change: async ({ application, reports }, changes) => ({
            application: await ApplicationService.editApplicationName(
              application.id,
              changes.copyName ?? application.name,
            ),
            reports,
          }),
        },
        { copyName },
      );
      // The solution's list gets only these four fields, the application store the whole table.
      // All stores are filled before the copy is shown, so the screen that opens can find it.
      const { id, name, order, hidden } = answer.application;
      solutionApplicationListStore.addApp(solutionId, { id, name, order, hidden });
      stores.applicationListStore.upsertApplication(answer.application);
      stores.reportListStore.addReports(answer.reports);
      await showApplication(answer.application);
    };
    // The work is handed over as a function, not started here, so that `saveAndClose` runs it
    // inside the busy state.
    await withBusy(() => saveAndClose(duplicateAndShow, { applicationId: sourceId }));
  };
}
