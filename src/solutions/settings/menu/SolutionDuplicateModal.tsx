import { StackActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { SolutionScreens } from '@/navigation/routes';
import { Alert } from '@/platform/Alert';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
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
import { makeDictionary } from '@/utils/lists';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { findNewSolution } from '../../findNewSolution';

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

interface CopyOptions {
  name: string;
  duplicate_records: boolean;
  duplicate_comments: boolean;
}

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
    onSubmit({ name: name.trim(), duplicate_records: withRecords, duplicate_comments: withComments });
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('solutions-duplicate.title')}
        onCancel={onCancel}
        rightComponent="done"
        isActiveRightComponent={name.trim() !== ''}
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

function useDuplicateSolution() {
  const navigation = useNavigation();
  const { accountStore, applicationListStore, solutionListStore } = useStores();
  const { solutionId } = useCurrentSolution();
  const [isDuplicating, setIsDuplicating] = useState(false);
  return {
    isDuplicating,
    duplicate: useOneAtATime(async ({ name, ...contents }: CopyOptions) => {
      setIsDuplicating(true);
      try {
        const { solution, applications } = await sendOnce(
          `copy of solution ${solutionId} ${JSON.stringify(contents)}`,
          {
            getBefore: () => new Set(solutionListStore.solutionsById.keys()),
            send: () =>
              SolutionService.duplicateSolution(solutionId, {
                ...contents,
                name,
                account: accountStore.accountId,
                solution: solutionId,
              }),
            async findDone(sent, ids, alerts) {
              const copy = await findNewSolution(ids, (found) => found.name === sent.name, alerts);
              // The screen of the solution loads its tables.
              return copy && { solution: copy, applications: [] };
            },
            async change({ solution: copy, ...others }) {
              return {
                ...others,
                solution: { ...copy, ...(await SolutionService.setSolutionField(copy.id, { name })) },
              };
            },
          },
          { name },
        );
        solutionListStore.upsertSolution(solution);
        applicationListStore.upsertApplications(makeDictionary(applications, 'id'));
        // Replace the menu's screen with the copy, so that "back" returns to the original solution.
        navigation.dispatch(
          StackActions.replace(SolutionScreens.solutionView, { mainSolutionId: solution.id }),
        );
      } catch (error) {
        void ErrorReportingService.captureException(error, { solutionId });
      } finally {
        setIsDuplicating(false);
      }
    }),
  };
}
