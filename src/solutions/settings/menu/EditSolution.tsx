import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { SolutionInformation } from '../guide/SolutionInformation';
import { SolutionPermission } from '../permissions/SolutionPermission';
import { EditNameField } from './EditNameField';
import { SolutionDuplicateModal } from './SolutionDuplicateModal';
import { useEditSolutionModalHeader } from './useEditSolutionModalHeader';

/** The solution menu: the solution's name, and links to its other settings. */
export const EditSolution = observer(function EditSolution() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { solutionCurrentModalStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  const { onDone } = useEditSolutionModalHeader();
  /** Undefined until the member types: until then, the field follows the names that others give. */
  const [typedName, setTypedName] = useState<string>();

  const save = () => {
    if (typedName) void onDone('name', typedName);
    navigation.goBack();
  };

  return (
    <View testID="solution-menu" style={{ flex: 1 }}>
      <ModalHeader
        title={t('modals.solution-menu')}
        leftComponent="none"
        rightComponent="done"
        onClose={save}
      />
      <HeaderDivider />
      <EditNameField newSolutionName={typedName ?? currentSolution.name} onChangeName={setTypedName} />
      <SolutionDuplicateModal />
      <SolutionPermission />
      {solutionCurrentModalStore.currentModal === Modal.solutionInfo ? <SolutionInformation /> : null}
    </View>
  );
});
