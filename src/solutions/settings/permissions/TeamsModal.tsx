/*
 * Shows the sheet of teams that have an entry in the shared permission editor, and nests the
 * picker for adding more. Removing, adding and confirming go through that editor, so this
 * component holds no state of its own.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { AccessList } from './AccessList';
import { usePermissionEditor } from './PermissionEditorContext';
import { teamAsPerson } from './Person';
import { TeamListModal } from './TeamListModal';

/** The teams with full access to the solution. */
export const TeamsModal = observer(function TeamsModal() {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  // Entries refer to teams by id, so the rows come from the member store. With entries for C and A
  // and stored teams A, B, C, the list shows A and C in the store's order; an entry without a
  // stored team gets no row.
  const listedIds = new Set(editor.entries.teams.map(({ entity }) => entity));
  const close = () => editor.close('teams');
  return (
    <FormSheetModal
      isVisible={editor.isOpen('teams')}
      closeOnSwipe={false}
      onClose={close}
      hasChanges={editor.hasUnconfirmed}
    >
      <AccessList
        description={t('solution-edit.permissions.teams-description')}
        heading={t('solution-edit.permissions.teams-title')}
        people={memberStore.teams.filter(({ id }) => listedIds.has(id)).map(teamAsPerson)}
        onRemove={editor.removeTeam}
        addTitle={t('solution-edit.permissions.add-teams')}
        onAdd={() => editor.openPicker('addTeams')}
        color={adaptiveSolutionColor}
        onBack={close}
        onDone={() => editor.confirmEntries('teams')}
      />
      <TeamListModal />
    </FormSheetModal>
  );
});
