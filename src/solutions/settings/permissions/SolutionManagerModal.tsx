/*
 * Shows the managers being edited and lets the member remove or add some. The edits stay in the
 * shared editor's working list until "Done" confirms them there; the platform gets them when the
 * permission sheet is saved.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { AccessList } from './AccessList';
import { usePermissionEditor } from './PermissionEditorContext';
import { UserListModal } from './UserListModal';

/** The solution's managers. The last one cannot be removed. */
export const SolutionManagerModal = observer(function SolutionManagerModal() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  // Holds only people this device knows. With ada and an unknown manager it has one person, so no
  // removal is offered.
  const { editedManagers: managers } = editor;
  // The list is then just the current member, and confirming it records nothing, so adding is not
  // offered.
  const isPrivate = editor.permissions.level === PermissionsLevel.PrivateToMe;
  // The edits need no reset, as openManagers fills the list anew.
  const close = () => editor.close('managers');
  return (
    <FormSheetModal
      testID="solution-managers"
      isVisible={editor.isOpen('managers')}
      closeOnSwipe={false}
      onClose={close}
      hasChanges={editor.hasUnconfirmed}
    >
      <AccessList
        description={t('solution-edit.permissions.solution-manager-description')}
        heading={t('solution-edit.permissions.member')}
        people={managers}
        onRemove={managers.length > 1 ? editor.removeManager : undefined}
        addTitle={t('solution-edit.permissions.add-managers')}
        onAdd={isPrivate ? undefined : () => editor.openPicker('addManagers')}
        color={adaptiveSolutionColor}
        onBack={close}
        onDone={editor.confirmManagers}
      />
      <UserListModal />
    </FormSheetModal>
  );
});
