/*
 * Fills a people picker with a group of teams and a group of members, both narrowed by one search
 * text. "Next" doesn't add anything yet: it opens the `accessOfAdded` sheet, and that sheet's done
 * button calls `editor.addEntities`. The access sheet is a child of the picker, so the picker has
 * to stay open beneath it.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName } from '@/model/people/getShownName';
import { filterSystemRole } from '@/model/people/memberChecks';
import { useStores } from '@/stores/useStores';
import { createMatcher } from '@/utils/search';
import { PeoplePicker } from './PeoplePicker';
import { usePermissionEditor } from './PermissionEditorContext';
import { teamAsPerson } from './Person';
import { SelectPermissionModal } from './SelectPermissionModal';
import { useTeamSearch } from './useTeamSearch';

/** Selects teams and members to add; the next sheet asks for their access level. */
export const AddEntitiesModal = observer(function AddEntitiesModal() {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const editor = usePermissionEditor();
  // The hook holds the search text for both groups. It returns the teams, while the members are
  // matched against the same text below.
  const [teams, search, setSearch] = useTeamSearch();
  const matches = createMatcher(search);
  // An entry's `entity` is the id of its member. Members who already have an entry are left out,
  // so that they can't be picked a second time.
  const listedIds = new Set(editor.entries.members.map(({ entity }) => entity));
  const members = filterSystemRole(memberStore.activeAndInvitedMembers).filter(
    (member) => !listedIds.has(member.id) && matches(getShownName(member)),
  );
  return (
    <PeoplePicker
      sheet="addEntities"
      title={t('solution-edit.permissions.add-teams-or-members')}
      rightComponent="next"
      onDone={() => editor.open('accessOfAdded')}
      search={search}
      onSearch={setSearch}
      groups={[
        {
          heading: t('solution-edit.permissions.teams-title'),
          people: teams.map(teamAsPerson),
          areTeams: true,
        },
        { heading: t('solution-edit.permissions.member'), people: members },
      ]}
    >
      <SelectPermissionModal sheet="accessOfAdded" onDone={() => editor.addEntities('addEntities')} />
    </PeoplePicker>
  );
});
