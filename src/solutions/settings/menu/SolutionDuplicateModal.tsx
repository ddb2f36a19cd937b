import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { Alert } from '@/platform/Alert';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Loader } from '@/ui/feedback/Loader';
import { useDraft } from '@/ui/hooks/useDraft';
import { EditNameTextInput } from '@/ui/inputs/EditNameTextInput';
import { MAX_LENGTH } from '@/ui/inputs/NameField';
import { Switch } from '@/ui/inputs/Switch';
import { ThinDivider } from '@/ui/lists/dividers';
import { Duplicated } from '@/ui/sheets/Duplicated';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { getUniqueCopyName } from '@/utils/copyNames';
import { trimTyped } from '@/utils/typedTexts';
import { type CopyOptions, useDuplicateSolution } from './useDuplicateSolution';

/** Asks for the name of the solution's copy and what to include, then opens the copy. */
export const SolutionDuplicateModal = observer(function SolutionDuplicateModal() {
  const { solutionCurrentModalStore } = useStores();
  const { isDuplicating, duplicate } = useDuplicateSolution();
  const close = () => solutionCurrentModalStore.setCurrentModal(Modal.editSolution);
  if (isDuplicating) return <Loader />;
  return (
    <ModalWrapper
      testId="duplicate-solution-modal"
      isVisible={solutionCurrentModalStore.currentModal === Modal.duplicateSolution}
      onClose={close}
      isDefaultPaddings={false}
    >
      <CopySettings
        onCancel={close}
        onSubmit={(options) => {
          solutionCurrentModalStore.closeModal();
          void duplicate(options);
        }}
      />
    </ModalWrapper>
  );
});

type CopySettingsProps = { onCancel: () => void; onSubmit: (options: CopyOptions) => void };

const CopySettings = observer(function CopySettings({ onCancel, onSubmit }: CopySettingsProps) {
  const { t } = useTranslation();
  const { solutionListStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  const [name, setName] = useDraft('name of the copy', () =>
    getUniqueCopyName(
      currentSolution.name,
      solutionListStore.solutions.map((solution) => solution.name),
      t('common.copy'),
    ),
  );
  const [withRecords, setWithRecords] = useState(true);
  const [withComments, setWithComments] = useState(true);

  const submit = () => {
    if (name.length > MAX_LENGTH) {
      Alert.alert(
        t('solutions-duplicate.validation-error'),
        t('validation-errors.max-length', { $maxLength: MAX_LENGTH }),
        [{ text: t('solutions-duplicate.ok') }],
      );
      return;
    }
    onSubmit({ name: trimTyped(name), duplicate_records: withRecords, duplicate_comments: withComments });
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('solutions-duplicate.title')}
        onCancel={onCancel}
        rightComponent="done"
        isActiveRightComponent={trimTyped(name) !== ''}
        rightComponentAction={submit}
      />
      <ThinDivider />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
        <Duplicated
          title={currentSolution.name || t('solutions-duplicate.base-name')}
          duplicatedTitle={name}
        />
        <View style={{ paddingHorizontal: 16, paddingBottom: 24, gap: 16 }}>
          <EditNameTextInput value={name} onChangeText={setName} maxLength={MAX_LENGTH} />
          <Switch
            testID="include-records-toggle"
            label={t('solutions-duplicate.include-records')}
            value={withRecords}
            onChange={setWithRecords}
          />
          <Switch
            testID="include-comments-toggle"
            label={t('solutions-duplicate.include-comments')}
            value={withComments}
            onChange={setWithComments}
          />
        </View>
      </KeyboardScrollView>
    </>
  );
});
