/*
 * Lists the access levels that a team or member can have, for people being added as well as for an
 * existing entry. A tap only marks a level in the shared editor; the owner's onDone decides what
 * becomes of it.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PERMISSION_ROLES } from '@/model/solutions/permissionRoles';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { ThinDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { Button } from './Button';
import { usePermissionEditor } from './PermissionEditorContext';

interface Props {
  /**
   * Both sheets mark the same field of the editor. It has to be set before either opens:
   * openPicker presets full access, openEntityAccess the level of the previewed entry.
   */
  sheet: 'accessOfAdded' | 'accessOfEntity';
  onDone: () => void;
}

/** The access levels of a team or member. */
export const SelectPermissionModal = observer(function SelectPermissionModal({ sheet, onDone }: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  // For an existing entry this drops the mark, because its level is only taken over by
  // chooseEntityAccess.
  const close = () => editor.close(sheet);
  return (
    <FormSheetModal testID={sheet} isVisible={editor.isOpen(sheet)} closeOnSwipe={false} onClose={close}>
      <ModalHeader
        title={t('solution-edit.permissions.choose-permission')}
        leftComponent="back"
        rightComponent="done"
        onCancel={close}
        rightComponentAction={onDone}
      />
      <ThinDivider />
      <ScrollView contentContainerStyle={{ paddingVertical: 8 }}>
        {PERMISSION_ROLES.map(({ type, title, description }) => (
          <Button
            key={type}
            title={t(title)}
            description={t(description)}
            isActive={type === editor.access}
            color={adaptiveSolutionColor}
            onPress={() => editor.markAccess(type)}
          />
        ))}
      </ScrollView>
    </FormSheetModal>
  );
});
