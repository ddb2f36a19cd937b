/*
 * Renders the sheet that configures a copy of the current solution and passes the result to
 * `useDuplicateSolution`. The inputs write single fields through `enter`; `submit` checks the
 * length, closes the sheet and starts the request with the trimmed name. Visibility isn't local:
 * it follows `solutionCurrentModalStore.currentModal`. While the request runs the component
 * renders a loader in place of the sheet, so it has to stay mounted after the sheet has closed.
 */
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
  const { t } = useTranslation();
  const { solutionCurrentModalStore, solutionListStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  const { isDuplicating, duplicate } = useDuplicateSolution();
  // Not in the sheet, which closes before the request: when that fails, what was entered is still here.
  const [options, setOptions] = useState<CopyOptions>(() => ({
    name: getUniqueCopyName(
      currentSolution.name,
      solutionListStore.solutions.map((solution) => solution.name),
      t('common.copy'),
    ),
    duplicate_records: true,
    duplicate_comments: true,
  }));
  // Merges into the state handed to the updater, not into this render's `options`, so two changes
  // made before the next render both survive.
  const enter = (entered: Partial<CopyOptions>) => setOptions((before) => ({ ...before, ...entered }));
  // Cancelling leads back to the solution menu, whereas `submit` ends with `closeModal`.
  const close = () => solutionCurrentModalStore.setCurrentModal(Modal.editSolution);

  const submit = () => {
    // Needed besides the input's own `maxLength`, because the proposed name is computed from the
    // original's name and `getUniqueCopyName` isn't passed the limit. The text is measured before
    // trimming, so spaces at the ends count. Exactly `MAX_LENGTH` characters pass; one more shows
    // the alert and leaves the sheet open.
    if (options.name.length > MAX_LENGTH) {
      Alert.alert(
        t('solutions-duplicate.validation-error'),
        t('validation-errors.max-length', { $maxLength: MAX_LENGTH }),
        [{ text: t('solutions-duplicate.ok') }],
      );
      return;
    }
    // Nothing waits for the request: `duplicate` catches and reports its own errors, so there is
    // no result to handle here.
    solutionCurrentModalStore.closeModal();
    void duplicate({ ...options, name: trimTyped(options.name) });
  };

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render. `options` belongs to this component and so outlives the sheet that the loader
  // replaces.
  if (isDuplicating) return <Loader />;
  return (
    <ModalWrapper
      testId="duplicate-solution-modal"
      isVisible={solutionCurrentModalStore.currentModal === Modal.duplicateSolution}
      onClose={close}
      isDefaultPaddings={false}
    >
      <ModalHeader
        hasTopBar
        title={t('solutions-duplicate.title')}
        onCancel={close}
        rightComponent="done"
        isActiveRightComponent={trimTyped(options.name) !== ''}
        rightComponentAction={submit}
      />
      <ThinDivider />
      <KeyboardScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
        <Duplicated
          title={currentSolution.name || t('solutions-duplicate.base-name')}
          duplicatedTitle={options.name}
        />
        <View style={{ paddingHorizontal: 16, paddingBottom: 24, gap: 16 }}>
          <EditNameTextInput
            value={options.name}
            onChangeText={(name) => enter({ name })}
            maxLength={MAX_LENGTH}
          />
          <Switch
            testID="include-records-toggle"
            label={t('solutions-duplicate.include-records')}
            value={options.duplicate_records}
            onChange={(duplicate_records) => enter({ duplicate_records })}
          />
          <Switch
            testID="include-comments-toggle"
            label={t('solutions-duplicate.include-comments')}
            value={options.duplicate_comments}
            onChange={(duplicate_comments) => enter({ duplicate_comments })}
          />
        </View>
      </KeyboardScrollView>
    </ModalWrapper>
  );
});
