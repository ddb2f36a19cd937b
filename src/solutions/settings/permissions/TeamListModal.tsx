/*
 * Shows the picker sheet for adding teams. Its rows come from the team search, which leaves out
 * teams that already have an entry, and Done passes the sheet's own name, 'addTeams', to the
 * permission editor shared through context.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { PeoplePicker } from './PeoplePicker';
import { usePermissionEditor } from './PermissionEditorContext';
import { teamAsPerson } from './Person';
import { useTeamSearch } from './useTeamSearch';

/** The teams that can be given full access. */
export const TeamListModal = observer(function TeamListModal() {
  const { t } = useTranslation();
  const editor = usePermissionEditor();
  const [teams, search, setSearch] = useTeamSearch();
  return (
    <PeoplePicker
      sheet="addTeams"
      title={t('solution-edit.permissions.add-teams')}
      rightComponent="done"
      onDone={() => editor.addEntities('addTeams')}
      search={search}
      onSearch={setSearch}
      groups={[{ people: teams.map(teamAsPerson), areTeams: true }]}
    />
  );
});
