/*
 * Shows the picker sheet for adding managers. The candidates come from the active and invited
 * members, and Done hands over to the shared permission editor.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { filterSystemAndGuestRole } from '@/model/people/memberChecks';
import { useStores } from '@/stores/useStores';
import { useOpenProfile } from '@/ui/members/useOpenProfile';
import { useSearch } from '@/utils/useSearch';
import { PeoplePicker } from './PeoplePicker';
import { usePermissionEditor } from './PermissionEditorContext';

/** The members who can be made managers. */
export const UserListModal = observer(function UserListModal() {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const editor = usePermissionEditor();
  const openProfile = useOpenProfile();
  const managerIds = new Set(editor.managerIds);
  // Existing managers are left out before the search runs, so no query can bring them up.
  const candidates = filterSystemAndGuestRole(memberStore.activeAndInvitedMembers).filter(
    ({ id }) => !managerIds.has(id),
  );
  // A matching function takes the place of the field name that the team search passes, which is
  // why the third argument is undefined.
  const [people, search, setSearch] = useSearch(candidates, '', undefined, filterMembersByName);
  return (
    <PeoplePicker
      sheet="addManagers"
      title={t('solution-edit.permissions.add-managers')}
      rightComponent="done"
      onDone={editor.addManagers}
      search={search}
      onSearch={setSearch}
      groups={[{ people }]}
      onAvatarPress={openProfile}
    />
  );
});
