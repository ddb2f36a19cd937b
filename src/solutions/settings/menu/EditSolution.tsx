/*
 * Holds the name being typed and saves it when the menu is closed with the header's button.
 * EditNameField shows and changes the entered value, while rename hands the trimmed one to onDone.
 * On opening, the solution is also fetched again and merged into the list store. The guide is
 * mounted only while it is the current modal, whereas the components for duplicating and
 * permissions stay mounted.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { SolutionService } from '@/api/SolutionService';
import { useTranslation } from '@/i18n/useTranslation';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { renew } from '@/live/renew';
import { WebsocketType } from '@/live/WebSocketMessage';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { useEntered } from '@/ui/hooks/useEntered';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { trimTyped } from '@/utils/typedTexts';
import { SolutionInformation } from '../guide/SolutionInformation';
import { SolutionPermission } from '../permissions/SolutionPermission';
import { EditNameField } from './EditNameField';
import { SolutionDuplicateModal } from './SolutionDuplicateModal';
import { useEditSolutionModalHeader } from './useEditSolutionModalHeader';

/** The solution menu: the solution's name, and links to its other settings. */
export const EditSolution = observer(function EditSolution() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { solutionCurrentModalStore, solutionListStore } = useStores();
  const { currentSolution, solutionId } = useCurrentSolution();
  const { onDone } = useEditSolutionModalHeader();
  const { values, changes, enter, noteSent } = useEntered({ name: currentSolution.name });
  // When somebody else has deleted the solution, its screen says so once this menu is closed.
  const name = currentSolution.delete_date ? undefined : changes.name && trimTyped(changes.name);
  // Others may have changed who has access, which is counted here.
  useEffect(() => {
    const load = () =>
      loadBeneathPushes(
        [WebsocketType.solution],
        () => SolutionService.getSolution(solutionId),
        (solution) => solutionListStore.updateSolutionPartially(solutionId, solution),
      );
    // Runs on mounting and again for another solution. The result is not awaited, so the menu
    // shows the stored data in the meantime.
    void renew(`solution ${solutionId}`, load);
  }, [solutionId, solutionListStore]);
  // An emptied name is '' and not undefined, so it still counts as a change here. Without typing,
  // or for a deleted solution, the name is undefined and there is nothing to lose.
  const leave = useConfirmLeave(name !== undefined);
  const rename = () => {
    noteSent();
    // Receives undefined when there is no new name, and "Trips" for a typed "Trips" with spaces
    // around it.
    return onDone('name', name);
  };
  const { saveAndClose } = useSaveAndClose(() => {
    // A link may have closed the menu in the meantime.
    if (!navigation.isFocused()) return;
    // The current modal is kept in a store that outlives this screen, so it is reset separately
    // from leaving.
    solutionCurrentModalStore.closeModal();
    leave();
  });

  return (
    <View testID="solution-menu" style={{ flex: 1 }}>
      <ModalHeader
        title={t('modals.solution-menu')}
        leftComponent="none"
        rightComponent="done"
        onClose={() => void saveAndClose(rename, { solutionId })}
      />
      <HeaderDivider />
      <EditNameField newSolutionName={values.name} onChangeName={(text) => enter({ name: text })} />
      <SolutionDuplicateModal />
      <SolutionPermission />
      {solutionCurrentModalStore.currentModal === Modal.solutionInfo ? <SolutionInformation /> : null}
    </View>
  );
});
