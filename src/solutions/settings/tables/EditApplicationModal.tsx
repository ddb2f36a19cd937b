import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { ApplicationService } from '@/api/ApplicationService';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { NameField } from '@/ui/inputs/NameField';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { BusyVeil } from '../BusyVeil';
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

const ApplicationName = observer(function ApplicationName() {
  const { t } = useTranslation();
  const { solutionStore } = useStores();
  const { name: savedName } = solutionStore.editableApplication;
  const { isValid, ...nameField } = useApplicationName(savedName, savedName);
  const rename = useRenameApplication();
  return (
    <>
      <ModalHeader
        hasTopBar
        leftComponent="title"
        title={t('solutions.edit.title')}
        rightComponent="done"
        isActiveRightComponent={isValid}
        rightComponentAction={() => void rename(nameField.name)}
      />
      <ThinDivider />
      <View style={{ padding: 16 }}>
        <NameField testID="edit-application-name" {...nameField} />
      </View>
    </>
  );
});

function useRenameApplication() {
  const navigation = useNavigation();
  const { applicationListStore, solutionApplicationListStore, solutionCurrentModalStore, solutionStore } =
    useStores();
  const { solutionId } = useCurrentSolution();
  const { id } = solutionStore.editableApplication;
  return (name: string) =>
    withBusy(
      async () => {
        const application = await ApplicationService.editApplicationName(id, name);
        solutionApplicationListStore.updateApp(solutionId, { id, name });
        applicationListStore.upsertApplication(application);
        solutionCurrentModalStore.setCurrentModal(Modal.applications);
        navigation.goBack();
      },
      { applicationId: id },
    );
}
