/*
 * Shows the sheet for one table: a name field, followed by the list of other actions. Two stores
 * carry the state: `solutionCurrentModalStore.currentModal` decides whether the sheet is visible,
 * and `solutionStore.editableApplication` says which table it edits. Closing the sheet sets the
 * current modal back to the list of tables instead of clearing it. The done button and the submit
 * of the name field share one function, which hands the rename and the table's id to
 * `saveAndClose`.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useParams } from '@/navigation/useParams';
import { changeStored } from '@/stores/changeStored';
import { hasTable } from '@/stores/hasTable';
import { sharedApplication } from '@/stores/sharedApplication';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { BusyVeil } from '@/ui/feedback/BusyVeil';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { NameField } from '@/ui/inputs/NameField';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { ActionList } from './ActionList';
import { useApplicationName } from './useApplicationName';

/** The sheet is open while one of these is the current modal; the last two are shown above it. */
const EDIT_APPLICATIONS_MODAL_NAMES: readonly Modal[] = [
  Modal.editApplication,
  Modal.duplicateApplication,
  Modal.moveApplication,
];

/** The menu of one table: rename, move, duplicate, delete. */
export const EditApplicationModal = observer(function EditApplicationModal() {
  const { solutionCurrentModalStore } = useStores();
  return (
    <ModalWrapper
      testId="edit-application-modal"
      isVisible={EDIT_APPLICATIONS_MODAL_NAMES.includes(solutionCurrentModalStore.currentModal)}
      onClose={() => solutionCurrentModalStore.setCurrentModal(Modal.applications)}
      isDefaultPaddings={false}
    >
      <ApplicationName />
      <ThinDivider />
      <ActionList />
      <BusyVeil />
    </ModalWrapper>
  );
});

/**
 * Kept apart from the modal so that the table lookup and the typing state belong to the content,
 * while the modal itself reads only the current modal.
 */
const ApplicationName = observer(function ApplicationName() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { solutionApplicationListStore, solutionCurrentModalStore, solutionStore } = useStores();
  const { solutionId } = useCurrentSolution();
  const { newApplicationId } = useParams('applicationsList');
  const { editableApplication: opened } = solutionStore;
  // Looked up again on each render, so a name changed elsewhere reaches the field. It is undefined
  // once the list no longer holds the table; the name from `opened` then stands in.
  const application = solutionApplicationListStore.appList(solutionId).find(({ id }) => id === opened.id);
  // Passing the table's own id leaves it out of the duplicate check; otherwise its unchanged name
  // would count as taken.
  const { isValid, typedName, ...nameField } = useApplicationName(
    application?.name ?? opened.name,
    opened.id,
  );
  const showList = () => solutionCurrentModalStore.setCurrentModal(Modal.applications);
  const { saveAndClose } = useSaveAndClose(() => {
    showList();
    navigation.goBack();
  });
  // This also closes when the table is moved to another solution: a copy would be created there, but be listed here.
  useDeletedNotice(application !== undefined && hasTable(opened.id), opened.name, showList);

  const rename = async () => {
    // Without a typed name there is nothing to store, so no change is sent.
    if (typedName === undefined) return;
    await changeStored(sharedApplication(opened), (stored) => ({ ...stored, name: typedName }));
  };
  const finish = () => void saveAndClose(rename, { applicationId: opened.id });
  return (
    <>
      <ModalHeader
        hasTopBar
        leftComponent="title"
        title={t('solutions.edit.title')}
        rightComponent="done"
        isActiveRightComponent={isValid}
        rightComponentAction={finish}
      />
      <ThinDivider />
      <View style={{ padding: 16 }}>
        <NameField
          testID="edit-application-name"
          {...nameField}
          hasFocus={newApplicationId === opened.id}
          onSubmit={finish}
        />
      </View>
    </>
  );
});
